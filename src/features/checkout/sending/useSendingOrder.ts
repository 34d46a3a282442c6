import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type CheckoutState, type OrderInfoRow, useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { lost } from '../placement/lostAnswers';
import { getPaymentId, isPaidAtTheDoor, type PaymentId } from '../placement/paymentId';
import { usePlaceOrder } from '../placement/usePlaceOrder';
import { openHistory } from '../placement/waysOut';
import { lookForWaitingOrder } from './lookForWaitingOrder';

const isPaymentUnderWay = ({ step }: CheckoutState) => step === 'PAY_ORDER' || step === 'VALIDATING_PAYMENT';

/** Nobody has said whether the order exists, or whether it is paid. Only the customer's orders can tell. */
const isUnclear = (checkout: CheckoutState, paymentId: PaymentId) =>
  checkout.placementFailure?.code === lost && (isPaidAtTheDoor(paymentId) || isPaymentUnderWay(checkout));

function getView(checkout: CheckoutState, paymentId: PaymentId) {
  if (isUnclear(checkout, paymentId)) return 'UNCLEAR';
  if (checkout.placementFailure) return 'ERROR';
  if (checkout.step === 'RESOLVED') return checkout.isPlacedElsewhere ? 'ELSEWHERE' : 'RESOLVED';
  return isPaymentUnderWay(checkout) ? 'PAYING' : 'CREATING_ORDER';
}

/** What a customer's own way back does; all else that closes the screen is meant to. */
const backActions = ['GO_BACK', 'POP'];

/**
 * Nobody goes back from an order that is neither there nor given up. Where checkout has nothing left to be paid, or may
 * have, the way back takes a `detour`.
 */
function useWayBack(isOpen: boolean, detour?: () => void): void {
  const navigation = useNavigation();
  usePreventRemove(!isOpen || detour !== undefined, ({ data: { action } }) => {
    if (!backActions.includes(action.type)) navigation.dispatch(action);
    else detour?.();
  });
}

const markPayment = (rows: OrderInfoRow[]): OrderInfoRow[] =>
  rows.map((row) => (row.title === t('orderDetails.paymentMethod') ? { ...row, isError: true } : row));

/** Starts the placement once, and follows it. */
export function useSendingOrder() {
  // A payment link that comes back to the open screen brings params without rows.
  const params = useRouteParams('SendingOrder');
  const [{ orderInfoItems = [], redirected = false }] = useState(params);
  const { placeOrder, seeOrder, ...answers } = usePlaceOrder();
  const checkout = useCheckoutStore();
  const { step, placementFailure, placedOrder, changedInfo: rows = orderInfoItems } = checkout;
  const view = getView(checkout, usePaymentsStore(getPaymentId));

  const begin = useEffectEvent(() => (redirected ? void lookForWaitingOrder() : placeOrder()));
  useEffect(() => {
    begin();
    // Whichever way the screen is left, the next order doesn't begin with the end of this one.
    return () => {
      useCheckoutStore.setState(({ step: last }) => ({
        placedOrder: undefined,
        step: last === 'RESOLVED' ? undefined : last,
      }));
    };
  }, []);
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.PAYMENT_REDIRECT_DEEP_LINK);
  const mayBePaid = view === 'UNCLEAR' && isPaymentUnderWay(checkout);
  const detour = mayBePaid ? openHistory : undefined;
  useWayBack(redirected || placementFailure?.code === lost, step === 'RESOLVED' ? seeOrder : detour);

  return {
    view,
    rows: placementFailure && isPaymentUnderWay(checkout) ? markPayment(rows) : rows,
    isBeingPaid: isPaymentUnderWay(checkout),
    isOrderPlaced: placedOrder !== undefined,
    tryAgain: placeOrder,
    seeOrder,
    answers,
  };
}
