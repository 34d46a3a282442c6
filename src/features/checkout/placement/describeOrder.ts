/*
 * Reads the checkout stores at the moment of the call and subscribes to none of them. One function
 * joins the order it is handed with the choices at checkout, for getOrderInfoItems to turn into
 * what is shown; the other reduces the selected address and billing record to two plain values.
 */
import { type BillingData } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { type Receiver, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { getOrderInfoItems, type OrderInfo } from './orderInfoItems';

interface OrderInHand extends Pick<OrderInfo, 'shoppingCart' | 'shippingAddress' | 'store'> {
  /** Of whoever has an account. */
  billing: BillingData | undefined;
}

/** What the customer reads while their order is sent. */
export function describeOrder({ billing, ...order }: OrderInHand) {
  const { userFormValues, sameBilling, selectedSchedule, selectedPickupTime } = useCheckoutStore.getState();
  return getOrderInfoItems({
    ...order,
    selectedSchedule,
    selectedPickupTime,
    payments: usePaymentsStore.getState(),
    countryCode: useCountriesStore.getState().selectedCountry?.code,
    email: userFormValues?.email,
    billing: (sameBilling ? userFormValues : billing)?.document,
  });
}

/** Whose door the order goes to, and whose document is on its invoice. */
export function getReceiver(): Receiver {
  const { mainStreet, lat, lng } = useShippingAddressStore.getState().selectedShippingAddress ?? {};
  const isDelivery = useCataloguesStore.getState().selectedCatalogueId === DELIVERY.catalogueId;
  const { document } = useBillingDataStore.getState().selectedBillingData ?? {};
  // Number() lets "-0.180" and -0.18 give the same door. Without a selected address a delivery
  // still has a door, " NaN NaN"; undefined stands only for orders that aren't delivered.
  return { door: isDelivery ? [mainStreet, Number(lat), Number(lng)].join(' ') : undefined, document };
}
