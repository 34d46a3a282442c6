import { type BillingData } from '@crunvo/records';

import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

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
