/*
 * Builds sample carts with their stores, totals, shipping costs and discounts from random values.
 * A cart is put together from the other builders of the same group, and its store extends the
 * general sample store. The parts are drawn independently, so the totals of a cart don't add up
 * from its stores or its shipping cost.
 */
import {
  type BillTotal,
  type BillTotalNormalCategory,
  type Cart,
  type CartStore,
  type Discount,
  type ShippingCost,
  type ShippingCostTax,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import { storeBuilders } from './stores';
import {
  benefitTypes,
  chooseRandom,
  genAmount,
  genBiasBoolean,
  genNumber,
  genNumericText,
  genSymbol,
  genWord,
} from './utils';

/**
 * Each entry pairs the plural name with a function for one record. These functions refer to the
 * finished group itself, which works because they run only after it has been assigned.
 */
export const shoppingCartBuilders = createBuilders({
  ShoppingCart: [
    'ShoppingCarts',
    (): Cart => {
      // Built beforehand because its own storeId serves as the key under which the cart holds it.
      const store = shoppingCartBuilders.buildCartStore();
      // Read once, so a new cart has exactly the same time for creation and update.
      const now = new Date().toISOString();
      return {
        id: genNumericText(999),
        name: 'default',
        channelId: genNumber(99),
        latitude: genAmount({ min: -20, max: 20 }),
        longitude: genAmount({ min: -20, max: 20 }),
        stores: { [store.storeId]: store },
        billTotal: shoppingCartBuilders.buildBillTotal(),
        shippingCost: shoppingCartBuilders.buildShippingCost(),
        createdAt: now,
        updatedAt: now,
      };
    },
  ],
  CartStore: ['CartStores', (): CartStore => ({ ...storeBuilders.buildStore(), products: {}, alerts: [] })],
  BillTotal: [
    'BillTotals',
    (): BillTotal => ({
      NORMAL: shoppingCartBuilders.buildBillTotalNormalCategory(),
      POINTS: shoppingCartBuilders.buildBillTotalNormalCategory(),
    }),
  ],
  BillTotalNormalCategory: [
    'BillTotalNormalCategories',
    (): BillTotalNormalCategory => {
      // Only the subtotal is random, and the rest follows at a rate of 12 percent: 5 gives a tax
      // of 0.6 and a total of 5.6. The products aren't rounded, so they may carry more decimals
      // than the subtotal.
      const subtotalBeforeTaxes = genAmount({ min: 1, max: 10 });
      const taxTotal = subtotalBeforeTaxes * 0.12;
      return {
        subtotalBeforeTaxes,
        taxTotal,
        total: subtotalBeforeTaxes + taxTotal,
        discounts: shoppingCartBuilders.genDiscounts(1),
        taxes: [],
      };
    },
  ],
  ShippingCost: [
    'ShippingCosts',
    (): ShippingCost => ({
      amount: genAmount(3),
      total: genAmount(100),
      grossPrice: genAmount(100),
      netPrice: genAmount(100),
      subtotalBeforeTaxes: genAmount(100),
      taxTotal: genAmount(100),
      discountTotal: genAmount(100),
      discountNetPrice: genAmount(100),
      discounts: [],
      name: genWord(),
      productId: genNumber(999),
      symbol: genSymbol(),
      taxes: shoppingCartBuilders.genShippingCostTaxes(),
    }),
  ],
  ShippingCostTax: [
    'ShippingCostTaxes',
    (): ShippingCostTax => ({
      code: genNumber(100),
      name: genWord(),
      percentage: genNumber(100),
      taxBase: genAmount(100),
      value: genNumericText(100),
      vatRate: genNumericText(100),
      vatRateCode: genNumber(100),
    }),
  ],
  Discount: [
    'Discounts',
    (): Discount => ({
      type: chooseRandom(benefitTypes),
      name: genWord(),
      benefitId: genNumber(999),
      benefitWalletId: genNumber(999),
      discountBase: genAmount(100),
      percentage: genNumber(100),
      taxValue: genAmount(100),
      value: genAmount(100),
      hasTaxes: genBiasBoolean(0.5),
      isInitialized: genBiasBoolean(0.5),
    }),
  ],
});
