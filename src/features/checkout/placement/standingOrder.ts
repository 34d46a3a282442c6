import { type Order } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { type OrderInfoRow, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { describeDoor, isDelivery } from './orderBody';

/** A record may have null where there is none. */
const readDoor = (address: Order['shippingAddress'] | null) => describeDoor(address ?? undefined);

/** In degrees, about ten metres: back ends round. */
const tolerance = 0.0001;

/**
 * What a record leaves out says nothing; what it has empty was empty when the customer ordered. It may spell a number as a
 * text, or a text as a number.
 */
function isOther(recorded: unknown, chosen: unknown): boolean {
  if (typeof recorded === 'number') return !!recorded && !(Math.abs(recorded - Number(chosen)) < tolerance);
  return typeof recorded === 'string' && recorded.trim() !== String(chosen ?? '').trim();
}

/** Whether an order that stands goes to another door, or comes from another restaurant, than its customer wants now. */
export function isElsewhere({ allocation, shippingAddress, shoppingCart }: Order): boolean {
  const isDelivered = isDelivery();
  if (allocation && (allocation === DELIVERY.name) !== isDelivered) return true;
  const door = describeDoor(useShippingAddressStore.getState().selectedShippingAddress);
  const isOtherDoor = readDoor(shippingAddress).some((part, index) => isOther(part, door[index]));
  const isOtherStore = isOther(shoppingCart.stores?.[0]?.storeId, useCheckoutStore.getState().agreedStoreId);
  if (!isDelivered) return isOtherStore;
  // Where nobody has chosen one, any restaurant that serves the door will do.
  return isOtherDoor || (isOtherStore && useStoresStore.getState().storeChoice !== undefined);
}

/** Where an order goes, as the courier reads it, and who cooks it. */
export function describeWay({ allocation, shippingAddress, shoppingCart }: Order): OrderInfoRow[] {
  const isDelivered = allocation === DELIVERY.name;
  const door = readDoor(shippingAddress).filter((part) => part && typeof part === 'string');
  const store = {
    icon: 'store',
    title: t(isDelivered ? 'orderDetails.restaurant' : 'common.pickUpOrder'),
    content: shoppingCart.stores?.[0]?.storeName ?? '',
    fsClass: 'fs-unmask',
  };
  if (!isDelivered) return [store];
  // Some countries write the same line twice.
  const content = [...new Set(door)].join(', ');
  return [{ icon: 'location', title: t('orderDetails.deliveryLocation'), content }, store];
}
