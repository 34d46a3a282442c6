import { findBrokenLimit, type OrderLimits } from '@crunvo/cart-engine';
import { getProductTotals } from '@crunvo/products';
import { type Cart, type CartAlert } from '@crunvo/records';

import { settings } from '@/config/settings';
import { t, type TextKey } from '@/i18n';
import { buildTessalHeaders } from '@/platform/backEnd';
import { getShoppingCart, getShoppingCartProducts, validateShoppingCart } from '@/platform/cartEngine';
import { ReadableError } from '@/utils/failures';

import { locateCart } from './locateCart';

/** The limits of a restaurant, or else of the brand in its country. Without one, any amount is fine. */
export function validateMinMaxValuesCartUtility(store: OrderLimits, cart: Cart | undefined): true {
  const broken = findBrokenLimit(store, cart);
  if (!broken) return true;
  const text = broken.kind === 'minimum' ? t('errors.minOrderAmount') : t('errors.maxOrderAmount');
  throw new ReadableError(`${text}${broken.amount.toFixed(2)}`);
}

/** The products to which a refusal goes back: without their names nobody would know what to take out. */
const nameProducts = (key: TextKey, names: (string | undefined)[]): string =>
  [t(key), [...new Set(names)].filter(Boolean).join(', ')].filter(Boolean).join(': ');

/** A line that is sold out or has lost its price has to go before the order. */
export function validateProductsPriceAndAvailability(cart: Cart | undefined): void {
  const broken = getShoppingCartProducts(cart).filter(
    (line) => !line.available || Number.isNaN(getProductTotals(line, line.amount).netPrice),
  );
  if (broken.length === 0) return;
  throw new ReadableError(
    nameProducts(
      'errors.productMustBeDeleted',
      broken.map(({ name }) => name),
    ),
  );
}

/** Fails with the first thing that no longer holds of the cart's benefits, as the last validation left it. */
export async function checkCartBenefitsAlerts(anonymous: boolean, customerId: string): Promise<void> {
  const cart = await getShoppingCart(locateCart(anonymous, customerId));
  const [alert] = (cart?.benefits ?? []).flatMap(({ alerts }) => alerts ?? []);
  if (alert) throw new ReadableError(alert.message || `${t('errors.cartBenefitsValidation')}: ${alert.type}`);
}

/** The back end refuses some products of a cart; all else about it is fine. */
export class ProductsError extends ReadableError {}

const storeAlerts: Record<string, TextKey | undefined> = {
  IS_OPEN: 'errors.closedStore',
  OUT_OF_COVERAGE: 'errors.generalOutOfCoverage',
};

/** Names what has sold out meanwhile and has to go. Nothing, when products are refused for another reason. */
export function describeSoldOut(alerts: CartAlert[]): string | undefined {
  const soldOut = alerts.filter(({ type }) => type === 'NOT_AVAILABLE').map(({ message }) => message);
  return soldOut.length ? nameProducts('errors.productMustBeDeleted', soldOut) : undefined;
}

/** Has the back end look at the cart at a place of delivery. Fails with what stands in the way of the order. */
export async function validateShoppingCartUtility(
  latitude: number,
  longitude: number,
  anonymous: boolean,
  customerId: string,
): Promise<void> {
  const reply = await validateShoppingCart(
    { apiURL: settings.API_URL, latitude, longitude, ...locateCart(anonymous, customerId) },
    await buildTessalHeaders(),
  );
  const [alert] = reply?.stores ?? [];
  if (alert) throw new ReadableError(t(storeAlerts[alert.type] ?? 'errors.shoppingCartValidation'));
  if (reply?.products?.length) {
    const names = reply.products.map(({ message }) => message);
    throw new ProductsError(
      describeSoldOut(reply.products) ?? nameProducts('errors.shoppingCartProductsValidation', names),
    );
  }
  await checkCartBenefitsAlerts(anonymous, customerId);
}
