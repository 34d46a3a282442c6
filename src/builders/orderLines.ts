import {
  type OrderLine,
  type OrderLineAdditionalInfo,
  type OrderLineAnswer,
  type OrderLineAttributes,
  type OrderLineBillTotal,
  type OrderLineImage,
  type OrderLinePriceSet,
  type OrderProductPriceCategory,
  type TaxCalculation,
} from '@crunvo/records';

import { shoppingCartBuilders } from './carts';
import { createBuilders } from './createBuilders';
import {
  genAmount,
  genBiasBoolean,
  genDish,
  genItems,
  genNumber,
  genNumericId,
  genNumericText,
  genRandomImage,
  genSymbol,
  genURL,
  genWord,
  genWords,
  getBoolean,
} from './utils';

const buildTaxCalculations = (): Record<string, TaxCalculation> => ({
  [`${genNumber(10)}_${genNumber(10)}`]: orderLineBuilders.buildTaxCalculation(),
});

/** What was chosen for a line: a product with its own prices. */
const buildOrderLineAnswer = (): OrderLineAnswer => ({
  productName: genDish(),
  billAnswer: { amount: genNumber({ min: 1, max: 5 }), total: genAmount(10) },
  additionalInfo: orderLineBuilders.buildOrderProductAdditionalInfo(),
  questionsAndAnswers: [],
});

/** An ordered product as it was sold. */
export const orderLineBuilders = {
  buildTaxCalculations,
  ...createBuilders({
    OrderProduct: [
      'OrderProducts',
      (): OrderLine => ({
        id: genNumericId(),
        productId: genNumber(999),
        productName: genDish(),
        comment: genWords(4),
        billProduct: orderLineBuilders.buildOrderBillProduct(),
        billProductAndAnswers: orderLineBuilders.buildOrderProductBillTotal(),
        questionsAndAnswers: genItems(() => ({ answers: genItems(buildOrderLineAnswer, 1) }), genNumber(2)),
        additionalInfo: orderLineBuilders.buildOrderProductAdditionalInfo(),
      }),
    ],
    OrderProductBillTotal: [
      'OrderProductBillTotals',
      (): OrderLineBillTotal => ({
        ...shoppingCartBuilders.buildBillTotalNormalCategory(),
        discountTotal: genAmount(10),
      }),
    ],
    OrderBillProduct: [
      'OrderBillProducts',
      (): OrderLine['billProduct'] => ({
        ...orderLineBuilders.buildOrderProductBillTotal(),
        amount: genNumber({ min: 1, max: 50 }),
      }),
    ],
    OrderProductAdditionalInfo: [
      'OrderProductAdditionalInfos',
      (): OrderLineAdditionalInfo => ({
        description: genWords(6),
        images: orderLineBuilders.genOrderProductImages(1),
        prices: orderLineBuilders.buildOrderBillProductAdditionalInfo(),
        bill_product: orderLineBuilders.buildOrderBillProductAdditionalInfo(),
        bill_product_and_answers: orderLineBuilders.buildOrderBillProductAdditionalInfo(),
        attributes: orderLineBuilders.buildOrderProductAttributes(),
        available: getBoolean(),
        is_price_vip: getBoolean(),
        out_of_service: getBoolean(),
        out_of_stock: getBoolean(),
        sponsored: genBiasBoolean(0.1),
        max_amount_for_sale: genNumber(10),
        new_store: genNumber(10),
        stock: 1000,
        status: 'ACTIVE',
        suggested_price: genNumericText(20),
        type: 'PRODUCT',
        measure: 'unit',
        price_category: 'NORMAL',
      }),
    ],
    OrderProductAttributes: [
      'OrderProductAttributes',
      (): OrderLineAttributes => ({ cantidad: '1', external_id: '001', show_in_menu: getBoolean() }),
    ],
    OrderProductImage: [
      'OrderProductImages',
      (): OrderLineImage => {
        const name = `${genWord()}.jpg`;
        return {
          bucket: null,
          cloud_front_url: genURL(),
          key: `images/${name}`,
          name,
          url: genRandomImage(),
        };
      },
    ],
    OrderBillProductAdditionalInfo: [
      'OrderBillProductAdditionalInfos',
      (): OrderLinePriceSet => ({
        normal: orderLineBuilders.buildOrderProductPriceCategory(),
        points: orderLineBuilders.buildOrderProductPriceCategory(),
      }),
    ],
    OrderProductPriceCategory: [
      'OrderProductPriceCategories',
      (): OrderProductPriceCategory => ({
        category: 'NORMAL',
        amount: genNumber(10),
        net_price: genAmount(20),
        gross_price: genAmount(20),
        discount: genAmount(10),
        discount_gross_price: genAmount(10),
        discount_net_price: genAmount(10),
        discount_total: genAmount(10),
        discounts: [],
        subtotal_before_taxes: genAmount(20),
        subtotal_before_taxes_before_discounts: genAmount(20),
        subtotal_without_taxes: genAmount(20),
        subtotal_zero: 0,
        tax_total: genAmount(10),
        total: genAmount(20),
        taxes: orderLineBuilders.genTaxCalculations(1),
        tax_calcs: buildTaxCalculations(),
        name: genWord(),
        product_id: genNumber(999),
        symbol: genSymbol(),
      }),
    ],
    TaxCalculation: [
      'TaxCalculations',
      (): TaxCalculation => ({
        code: genNumber(10),
        name: 'IVA',
        percentage: genNumber(100),
        vat_rate: genNumericText(100),
        tax_base: genAmount(20),
        value: genAmount(10),
        vat_rate_code: genNumber(10),
      }),
    ],
  }),
};
