import { applyBenefit, getGiftId, getLineHash, type Gift } from '@crunvo/cart-engine';
import { configureProduct, getProductTotals, isConfigured } from '@crunvo/products';
import {
  type Benefit,
  type Cart,
  type CartAlert,
  type CartProduct,
  type CartStore,
  type NumericText,
} from '@crunvo/records';

import { type Sandbox } from '../../server';
import { type Menu } from '../catalogue';
import { deliveryChannel, findMarket } from '../countries';
import { type Point } from '../stores';
import { findBenefitAlert } from './benefitAlerts';
import { requireReadable } from './ownCarts';

export interface CheckedCart {
  /**
   * The cart as the books have it: today's restaurant, prices, delivery cost and benefit. Customers write their
   * own carts, so this is what an order is made of.
   */
  cart: Cart;
  stores: CartAlert[];
  products: CartAlert[];
  /** The cart's benefits with what no longer holds of them. */
  benefits: Benefit[];
}

/** Everything that keeps a cart from being ordered. */
export const listAlerts = ({ stores, products, benefits }: CheckedCart) => [
  ...stores,
  ...products,
  ...benefits.flatMap(({ alerts = [] }) => alerts),
];

/** A line as the menu has it today, or nothing when no kitchen can prepare it as it stands. */
function renewLine(menu: Menu, vendorId: NumericText, line: CartProduct): CartProduct | undefined {
  const product = menu.product(vendorId, line.productId);
  if (!product?.available || !(Number.isInteger(line.amount) && line.amount > 0)) return undefined;
  const today = { ...line, ...configureProduct(product, line), benefitId: line.benefitId };
  const isWhole = getLineHash(today, line.comment) === getLineHash(line, line.comment);
  return isWhole && isConfigured(today) && line.priceCategory === 'NORMAL' ? today : undefined;
}

const totalOf = (line: CartProduct) => getProductTotals(line, line.amount).netPrice;

/** The stored lines, those whose price has changed as the menu has them today. What can't be sold stays as it is. */
export const withTodaysPrices = (stored: Cart, today: Cart): Cart['stores'] =>
  Object.fromEntries(
    Object.entries(stored.stores ?? {}).map(([id, store]) => {
      const renew = (line: CartProduct) => {
        const renewed = today.stores[id]?.products[line.hash];
        return renewed && totalOf(renewed) !== totalOf(line) ? renewed : line;
      };
      const lines = Object.entries(store.products ?? {}).map(([hash, line]) => [hash, renew(line)]);
      return [id, { ...store, products: Object.fromEntries(lines) as CartStore['products'] }];
    }),
  );

/** What is wrong with the lines that are paid for. */
function checkLines(menu: Menu, vendorId: NumericText, lines: CartProduct[]) {
  const units = new Map<NumericText, number>();
  lines.forEach(({ productId, amount }) => units.set(productId, (units.get(productId) ?? 0) + amount));
  const bought: CartProduct[] = [];
  const alerts = lines.flatMap((line): CartAlert[] => {
    const today = renewLine(menu, vendorId, line);
    if (!today) return [{ type: 'NOT_AVAILABLE', message: line.name }];
    bought.push(today);
    if (totalOf(today) !== totalOf(line)) return [{ type: 'PRICE', message: line.name }];
    const { maxAmountForSale: limit } = today;
    return limit && (units.get(line.productId) ?? 0) > limit ? [{ type: 'AMOUNT', message: line.name }] : [];
  });
  return { bought, alerts };
}

/** Looks at a stored cart as if it were to be ordered now and, with a `place`, delivered there. */
export function checkCart(
  { restaurants, menu, coupons }: Sandbox,
  uid: string,
  stored: Cart,
  place: Point = { lat: stored.latitude, lng: stored.longitude },
  now = new Date(),
): CheckedCart {
  requireReadable(stored);
  const moved = { ...stored, latitude: place.lat, longitude: place.lng };
  const isFilled = ({ products }: CartStore) => Object.keys(products ?? {}).length > 0;
  const [entry, ...others] = Object.values(stored.stores ?? {}).filter(isFilled);
  if (!entry) return { cart: moved, stores: [], products: [], benefits: stored.benefits ?? [] };

  const channelId = String(stored.channelId);
  const store = restaurants.byId(entry.storeId, { catalogueId: channelId, point: place });
  const market = findMarket(store?.vendor.id);
  if (!store || !market || others.length > 0)
    return { cart: moved, stores: [{ type: 'UNKNOWN' }], products: [], benefits: stored.benefits ?? [] };

  const isDelivery = stored.channelId === deliveryChannel;
  const stores = [
    ...(store.isOpen ? [] : [{ type: 'IS_OPEN' }]),
    ...(isDelivery && !restaurants.delivers(store.storeId, place) ? [{ type: 'OUT_OF_COVERAGE' }] : []),
  ];

  const [applied] = stored.benefits ?? [];
  const benefit = coupons
    .wallet(uid, market.vendorId)
    .find(({ benefitId }) => benefitId === applied?.benefitId);
  const lines = Object.values(entry.products);
  const giftLine = lines.find((line) => benefit && line.benefitId === benefit.benefitId);
  const gift = giftLine && renewLine(menu, market.vendorId, giftLine);
  const isGiftRight = !giftLine || (gift?.amount === 1 && benefit && gift.productId === getGiftId(benefit));
  const { bought, alerts } = checkLines(
    menu,
    market.vendorId,
    lines.filter((line) => line !== giftLine),
  );

  const bare: Cart = {
    ...moved,
    benefits: [],
    shippingCost: isDelivery ? (restaurants.shippingCost(store.storeId, place) ?? null) : null,
    stores: {
      [store.storeId]: {
        ...store,
        alerts: [],
        products: Object.fromEntries(bought.map((line) => [line.hash, line])),
      },
    },
  };
  const alert = benefit
    ? findBenefitAlert(benefit, bare, market, now)
    : { type: 'NOT_FOUND', message: 'Este cupón ya no está en la billetera.' };
  const given: Gift | undefined = gift && isGiftRight ? { product: gift, store } : undefined;
  const cart = benefit ? applyBenefit(bare, benefit, { gift: given, now: now.toISOString() }) : bare;
  return {
    cart,
    stores,
    products: isGiftRight ? alerts : [...alerts, { type: 'GIFT', message: giftLine?.name }],
    benefits: applied ? [{ ...(benefit ?? applied), alerts: alert ? [alert] : [] }] : [],
  };
}
