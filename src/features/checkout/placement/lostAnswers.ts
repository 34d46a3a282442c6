import { type Cart, type Order, type OrderCart } from '@crunvo/records';

import { getApiErrorBody } from '@/platform/backEnd';
import { fetchIncompleteOrders, fetchOrderDetails, fetchOrderHistory } from '@/services/orders/requests';
import { noteUnpaid } from '@/services/orders/unpaidOrders';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { getStatus, type ReadableError, wasRefused } from '@/utils/failures';

import { isPaidAtTheDoor, type PaymentId } from './paymentId';
import { PlacementError } from './PlacementError';

/** "504" stands for every answer that got lost: on the way, at the gateway, or because the app's patience was over. */
export const lost = '504';

function getCode(failure: unknown): string {
  const { statusCode } = getApiErrorBody(failure) ?? {};
  if (statusCode) return String(statusCode);
  return [undefined, 408, 504].includes(getStatus(failure)) ? lost : '';
}

const toPlacementError = (failure: unknown, code = getCode(failure)) =>
  new PlacementError((failure as Partial<ReadableError>).text, code, failure);

/** Whether the kitchen has it: one that isn't paid at the door has to be paid before. */
export function isOrdered({ paymentStatus, paidPaymentMethods }: OrderCart): boolean {
  const paymentId = paidPaymentMethods?.[0]?.payment_method_id as PaymentId;
  return paymentStatus === 'PAID' || (paymentStatus === 'PENDING' && isPaidAtTheDoor(paymentId));
}

/** The order that was made of a cart. */
async function findPlacedOrder({ id }: Cart): Promise<Order | undefined> {
  const vendorId = useVendorsStore.getState().selectedVendorId;
  const orders = await fetchOrderHistory({ vendorId, size: 20 });
  return orders.find(({ shoppingCart }) => shoppingCart?.id === id && isOrdered(shoppingCart));
}

/** Its answer got lost, so nobody has charged it: it is paid by trying again. */
async function noteLostOrder({ id }: Cart): Promise<void> {
  const { selectedCatalogueId } = useCataloguesStore.getState();
  const { selectedVendorId } = useVendorsStore.getState();
  const [order] = await fetchIncompleteOrders(selectedCatalogueId, selectedVendorId);
  // Another window may have ordered meanwhile, and be paying.
  if (order && (await fetchOrderDetails(order.id)).shoppingCart.id === id) await noteUnpaid(order.id);
}

const setUnclearCart = (cart: Cart | undefined) => useCheckoutStore.getState().setUnclearCart(cart);

/** Whether a cart was sent before, and nobody has said what became of it. */
export const isUnclear = ({ id }: Cart): boolean => useCheckoutStore.getState().unclearCart?.id === id;

/**
 * The order that a cart has become although nobody said so. Fails as long as that can't be found out: then nothing may
 * be sent.
 */
export async function findUnclearOrder(cart: Cart): Promise<Order | undefined> {
  if (!isUnclear(cart)) return undefined;
  try {
    const placed = await findPlacedOrder(cart);
    // The customer may have chosen another door since. Where the order goes, no list tells.
    return placed && (await fetchOrderDetails(placed.id));
  } catch (failure) {
    throw toPlacementError(failure, lost);
  }
}

/**
 * Sends a cart that becomes an order. When the answer gets lost, the customer's orders tell. So they do when a cart is
 * refused that was sent before: perhaps it is an order by now.
 */
export async function sendOnce(cart: Cart, send: () => Promise<Order>): Promise<Order> {
  const wasUnclear = isUnclear(cart);
  setUnclearCart(cart);
  try {
    const order = await send();
    setUnclearCart(undefined);
    return order;
  } catch (failure) {
    const isClear = wasRefused(failure) && !wasUnclear;
    const find = wasUnclear ? findUnclearOrder : findPlacedOrder;
    const [placed] = isClear
      ? []
      : await Promise.all([find(cart).catch(() => 'unknown' as const), noteLostOrder(cart).catch(() => {})]);
    // Whatever the failure says, the order may stand.
    if (placed === 'unknown') throw toPlacementError(failure, lost);
    if (isClear || placed) setUnclearCart(undefined);
    if (placed) return placed;
    throw toPlacementError(failure);
  }
}
