/*
 * Turns carts, placed orders and benefits into the flat lists and values that analytics events
 * carry. A live cart passes through getProductsFromShoppingCartHelper, which reads its lines once
 * and derives from them the category and product lists, the extras with their costs, and the
 * discounted products. describeExtras and describeDiscounts then take that result and turn its
 * lists into JSON strings for an event's fields. Placed orders and single Google items have
 * helpers of their own, apart from that path. No state is kept here.
 */
import { addAmounts, getProductTotals, type PricedProduct } from '@crunvo/products';
import {
  type BaseProduct,
  type Benefit,
  type Cart,
  type CartProduct,
  type OrderCart,
  type SuggestionSource,
} from '@crunvo/records';

import { getShoppingCartProducts } from '@/platform/cartEngine';
import { getPricesByCategoryUtility } from '@/utils/products';

/** Something that the customer took beside the products they came for, and what it costs. */
interface Extra {
  name: string;
  price: number;
}

const addUp = (extras: Extra[]) => addAmounts(...extras.map(({ price }) => price));

/** Answers are counted for all units of their line, so its amount has no say here. */
const getPaidAnswers = (lines: CartProduct[]): Extra[] =>
  lines
    .flatMap(({ questionsAndAnswers = [] }) => questionsAndAnswers.flatMap(({ answers }) => answers))
    .map(({ name, prices, amount }) => ({
      name,
      price: (getPricesByCategoryUtility(prices) ?? 0) * (amount ?? 0),
    }))
    .filter(({ price }) => price !== 0);

/**
 * The line's own amount does count here, unlike for answers: two units at 3 make one entry of 6. A
 * line without a price stays in the list with 0, so its name is still reported.
 */
const getSuggestedLines = (lines: CartProduct[], source: SuggestionSource): Extra[] =>
  lines
    .filter(({ suggestionSource }) => suggestionSource === source)
    .map(({ name, prices, amount }) => ({
      name,
      price: (getPricesByCategoryUtility(prices) ?? 0) * amount,
    }));

/** A cart as events list it. The lists of ids and names have one entry for each line, empty or not. */
export function getProductsFromShoppingCartHelper(cart: Cart | undefined) {
  const lines = getShoppingCartProducts(cart);
  const complements = getPaidAnswers(lines);
  const recommendations = getSuggestedLines(lines, 'cross_sell_recommendation');
  const upSales = getSuggestedLines(lines, 'up_sell_modal');
  // A missing or zero price before the sale means no discount. The filter also proves that NORMAL
  // exists, which the price lists below rely on when they read it without a check. The three
  // discounted lists share one order, so equal positions mean the same product.
  const discounted = lines.filter(({ prices }) => prices.NORMAL?.priceBeforeSale);
  return {
    categoryIds: lines.map(({ category }) => category?.categoryId),
    categoryNames: lines.map(({ category }) => category?.name),
    productNames: lines.map(({ name }) => name),
    productIds: lines.map(({ productId }) => productId),
    crossSellComplementList: complements.map(({ name }) => name),
    crossSellComplementValue: addUp(complements),
    crossSellRecommendationList: recommendations.map(({ name }) => name),
    crossSellRecommendationValue: addUp(recommendations),
    upSellModalList: upSales.map(({ name }) => name),
    upSellModalValue: addUp(upSales),
    discountedProductNames: discounted.map(({ name }) => name),
    discountedProductCurrentPrices: discounted.map(({ prices }) => prices.NORMAL.netPrice),
    discountedProductPreviousPrices: discounted.map(({ prices }) => prices.NORMAL.priceBeforeSale),
  };
}

export type CartLists = ReturnType<typeof getProductsFromShoppingCartHelper>;

/** What the customer was talked into. */
export const describeExtras = (lists: CartLists) => ({
  crossSellComplementList: JSON.stringify(lists.crossSellComplementList),
  crossSellComplementValue: lists.crossSellComplementValue,
  crossSellRecommendationList: JSON.stringify(lists.crossSellRecommendationList),
  crossSellRecommendationValue: lists.crossSellRecommendationValue,
  upSellModalList: JSON.stringify(lists.upSellModalList),
  upSellModalValue: lists.upSellModalValue,
});

/**
 * Both strings come from the same filtered lines, so the first price in one belongs to the first
 * in the other. Without discounts both are "[]".
 */
export const describeDiscounts = (lists: CartLists) => ({
  previousPrices: JSON.stringify(lists.discountedProductPreviousPrices),
  currentPrices: JSON.stringify(lists.discountedProductCurrentPrices),
});

/** The cart of a placed order: its products restaurant by restaurant. */
export function getProductsFromAllStoresHelper({ stores }: Pick<OrderCart, 'stores'>) {
  const products = stores.flatMap((store) => store.products);
  // One id for each product entry, repeats included, so counting the ids counts the entries.
  return { products, productsIds: products.map(({ id }) => id) };
}

export const getBenefitsNames = (benefits: Benefit[] | undefined) => benefits?.map(({ title }) => title);

interface ListedProduct {
  product: PricedProduct & Pick<BaseProduct, 'productId' | 'name'> & Pick<CartProduct, 'suggestionSource'>;
  index: number;
  categoryId?: number;
  categoryName?: string;
  amount: number;
}

/**
 * A categoryId of 7 is sent as '7', a missing one or 0 as ''. The amount goes out as the quantity
 * and is not multiplied into the price here.
 */
export function mapProductToGoogleItem({ product, index, categoryId, categoryName, amount }: ListedProduct) {
  const { netPrice, totalTaxes } = getProductTotals(product);
  return {
    index,
    item_id: product.productId,
    item_name: product.name,
    item_brand: 'CRUNVO',
    quantity: amount,
    price: netPrice,
    item_list_id: categoryId ? String(categoryId) : '',
    item_category: categoryName,
    taxes: totalTaxes,
    suggestion_source: product.suggestionSource,
  };
}
