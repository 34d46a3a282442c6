import { useEffect, useEffectEvent } from 'react';

import { PaymentProviderId } from '@/config/payments';
import { useCustomer } from '@/services/useCustomer';
import { type CheckoutState, useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { useForgetOneTimeCard } from './oneTimeCard';

const { TRANSBANK_ID } = PaymentProviderId;

/** In milliseconds. A bank may take its time, and a provider may be away. */
const betweenTries = 60_000;

const isPaying = ({ isOrdering, paymentQuestion }: CheckoutState) =>
  isOrdering || paymentQuestion !== undefined;

const isTransbankChosen = () => usePaymentsStore.getState().selectedPaymentProviderId === TRANSBANK_ID;

/** What was typed can be registered anew for the next try. An inscribed card is needed until its payment is left. */
const isNeeded = ({ providerId }: { providerId: number }) =>
  isPaying(useCheckoutStore.getState()) || (providerId === TRANSBANK_ID && isTransbankChosen());

/** The screen that sends an order takes it along when it closes. */
const isPaymentLeft = ({ step, placedOrder, isOrdering }: CheckoutState) =>
  step === 'PAY_ORDER' && !placedOrder && !isOrdering;

/** Has a stranger's card forgotten when its payment has ended, however that was, or else when the app is open again. */
export function ForgetOneTimeCard(): null {
  const { uid, isRegistered } = useCustomer();
  const isBusy = useCheckoutStore(isPaying);
  const isLeft = useCheckoutStore(isPaymentLeft);
  const providerId = usePaymentsStore((state) => state.selectedPaymentProviderId);
  const forgetCard = useForgetOneTimeCard();

  useEffect(() => {
    // The next payment begins with another card.
    if (isLeft && !isRegistered && isTransbankChosen())
      usePaymentsStore.setState({ selectedPaymentProviderId: undefined, selectedCard: undefined });
  }, [isLeft, isRegistered]);

  // What fails is tried again, and concerns nobody.
  const look = useEffectEvent(() => void forgetCard(isNeeded).catch(() => {}));
  useEffect(() => {
    if (!uid || isRegistered || isBusy) return;
    look();
    const timer = setInterval(() => look(), betweenTries);
    return () => clearInterval(timer);
  }, [uid, isRegistered, isBusy, providerId]);
  return null;
}
