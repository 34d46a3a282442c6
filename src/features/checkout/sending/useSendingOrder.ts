import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { type OrderInfoRow } from '@/navigation/routes';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type CheckoutState, useCheckoutStore } from '@/stores/useCheckoutStore';

import { usePlaceOrder } from '../placement/usePlaceOrder';
import { lookForWaitingOrder } from './lookForWaitingOrder';

function getView({ placementFailure, step, status }: CheckoutState) {
  if (placementFailure) return 'ERROR';
  if (step === 'RESOLVED' || status === 'APPROVED') return 'RESOLVED';
  return step === 'PAY_ORDER' || step === 'VALIDATING_PAYMENT' ? 'PAYING' : 'CREATING_ORDER';
}

/** What a customer's own way back does; all else that closes the screen is meant to. */
const backActions = ['GO_BACK', 'POP'];

/** Nobody goes back from an order that is neither there nor given up. */
function useNoWayBack(isHeld: boolean): void {
  const navigation = useNavigation();
  usePreventRemove(isHeld, ({ data: { action } }) => {
    if (!backActions.includes(action.type)) navigation.dispatch(action);
  });
}

const markPayment = (rows: OrderInfoRow[]): OrderInfoRow[] =>
  rows.map((row) => (row.title === t('orderDetails.paymentMethod') ? { ...row, isError: true } : row));

/** Starts the placement once, and follows it. */
export function useSendingOrder() {
  // A payment link that comes back to the open screen brings params without rows.
  const params = useRouteParams('SendingOrder');
  const [{ orderInfoItems: rows = [], redirected = false }] = useState(params);
  const { placeOrder } = usePlaceOrder();
  const checkout = useCheckoutStore();
  const { step, placementFailure, placedOrder } = checkout;

  const begin = useEffectEvent(() => (redirected ? void lookForWaitingOrder() : placeOrder()));
  useEffect(() => {
    begin();
    // Whichever way the screen is left, the next order doesn't begin with the end of this one.
    return () => {
      useCheckoutStore.getState().resetRejectedOrder();
      useCheckoutStore.getState().setStep((last) => (last === 'RESOLVED' ? undefined : last));
    };
  }, []);
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.PAYMENT_REDIRECT_DEEP_LINK);
  useNoWayBack(step !== 'RESOLVED' && !redirected && placementFailure?.code !== '504');

  const hasPaymentFailed = placementFailure && step === 'PAY_ORDER';
  return {
    view: getView(checkout),
    rows: hasPaymentFailed ? markPayment(rows) : rows,
    isOrderPlaced: placedOrder !== undefined,
    tryAgain: placeOrder,
  };
}
