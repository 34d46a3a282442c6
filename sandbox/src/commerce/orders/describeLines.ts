/*
 * Turns the lines of a cart into the records an order keeps, with prices, pictures and answers
 * renamed to the order's field names. `describeLines` works out two bills for each line, one
 * without its answers and one with them, and the helpers above it shape the parts. The cart and
 * its lines are only read, never changed.
 */
import { getLineBill, getOrderLineDiscounts } from '@crunvo/cart-engine';
import { addAmounts } from '@crunvo/products';
import {
  type BaseProduct,
  type Cart,
  type CartProduct,
  type CartProductQuestion,
  type CDNImage,
  type OrderLine,
  type OrderLineAdditionalInfo,
  type OrderLineBillTotal,
  type OrderLineDiscount,
  type OrderLineImage,
  type OrderLineQuestion,
  type OrderProductPriceCategory,
  type PriceCategory,
  type ProductAnswer,
} from '@crunvo/records';

const describeImage = ({ bucket, cloudFrontUrl, key, name = '', url = '' }: CDNImage): OrderLineImage => ({
  bucket,
  cloud_front_url: cloudFrontUrl,
  key,
  name,
  url,
});

/**
 * `discounts` starts out empty and stays so in the plain prices; `describeBill` puts the cart's
 * discounts over it.
 */
const describePrice = (price: PriceCategory): OrderProductPriceCategory => ({
  category: price.category,
  net_price: price.netPrice,
  gross_price: price.grossPrice,
  price_before_sale: price.priceBeforeSale,
  symbol: price.symbol,
  discounts: [],
});

/** A price that was lowered is compared with what it was; only else with what it is said to be worth. */
function describePrices({ prices: { NORMAL, POINTS, SUGGESTED } }: Pick<BaseProduct, 'prices'>) {
  // Points and suggested prices are optional and stay undefined when the product has none. With a
  // net price of 8 and 10 before the sale, `suggested` is left out even if the product has one.
  return {
    normal: describePrice(NORMAL),
    points: POINTS && describePrice(POINTS),
    suggested: SUGGESTED && !NORMAL.priceBeforeSale ? describePrice(SUGGESTED) : undefined,
  };
}

const describeProduct = (
  product: Pick<BaseProduct, 'name' | 'prices' | 'images' | 'type'>,
): OrderLineAdditionalInfo => ({
  // What was ordered, not how the menu praises it.
  description: product.name,
  images: product.images.map(describeImage),
  prices: describePrices(product),
  status: 'ACTIVE',
  type: product.type,
  measure: 'unit',
  price_category: 'NORMAL',
});

/**
 * Calls itself for the questions inside an answer; the empty default ends the descent. An answer's
 * total covers its own price and amount only: two at 1.50 make 3, whatever its nested answers cost
 * and however often the line itself was ordered.
 */
const describeQuestions = (questions: CartProductQuestion[] = []): OrderLineQuestion[] =>
  questions.map(({ questionId, name, answers }) => ({
    questionId,
    name,
    answers: answers.map((answer) => ({
      productName: answer.name,
      billAnswer: { amount: answer.amount, total: addAmounts(answer.prices.NORMAL.netPrice * answer.amount) },
      additionalInfo: describeProduct(answer satisfies ProductAnswer),
      questionsAndAnswers: describeQuestions(answer.questionsAndAnswers),
    })),
  }));

/** The bill of a line in its price record, where the app looks for the benefit's discount. */
const describeBill = (line: CartProduct, bill: OrderLineBillTotal, discounts: OrderLineDiscount[]) => ({
  normal: {
    ...describePrice(line.prices.NORMAL),
    amount: line.amount,
    total: bill.total,
    tax_total: bill.taxTotal,
    subtotal_before_taxes: bill.subtotalBeforeTaxes,
    discounts,
  },
});

/** The lines of a cart as its order keeps them, the oldest first. */
export function describeLines(cart: Cart, lines: CartProduct[], orderId: number): OrderLine[] {
  // Read from the whole cart once, so every line carries the same discounts.
  const discounts = getOrderLineDiscounts(cart);
  // Sorting works in place, so a copy keeps the caller's array in its order. The creation times
  // are compared as text.
  return [...lines]
    .sort((one, other) => one.createdAt.localeCompare(other.createdAt))
    .map((line, index) => {
      // Emptying the questions in a copy gives the bill of the product by itself; the line keeps
      // its answers for the second bill.
      const alone = getLineBill({ ...line, questionsAndAnswers: [] });
      const whole = getLineBill(line);
      // Line ids grow out of the order's: order 310001 has 31000101, 31000102 and so on. They stay
      // distinct between orders up to 100 lines; a 101st would get 31000201, the first id of order
      // 310002.
      return {
        id: orderId * 100 + index + 1,
        productId: Number(line.productId),
        productName: line.name,
        comment: line.comment,
        billProduct: { ...alone, amount: line.amount },
        billProductAndAnswers: whole,
        questionsAndAnswers: describeQuestions(line.questionsAndAnswers),
        additionalInfo: {
          ...describeProduct(line),
          attributes: {
            cantidad: line.attributes.Cantidad ?? '1',
            external_id: line.attributes.externalId,
            show_in_menu: line.attributes.showInMenu,
          },
          available: line.available,
          max_amount_for_sale: line.maxAmountForSale,
          bill_product: describeBill(line, alone, discounts),
          bill_product_and_answers: describeBill(line, whole, discounts),
        },
      };
    });
}
