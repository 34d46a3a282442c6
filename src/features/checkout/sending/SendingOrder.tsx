/*
 * Shows one view for the present state of an order, and lays the two payment questions over it. A
 * single call of `useSendingOrder` starts the placement and supplies the view, its rows and the
 * handlers for the answers. The questions come from the checkout store instead, so they can open
 * over whichever view is showing.
 */
import { CvvDeUnaValidatorModal } from '@/features/payments/deUna/CvvDeUnaValidatorModal';
import { OtpDunaValidatorModal } from '@/features/payments/deUna/OtpDunaValidatorModal';
import { useCheckoutStore } from '@/stores/useCheckoutStore';

import { CreatingOrder } from './CreatingOrder';
import { OrderElsewhere } from './OrderElsewhere';
import { OrderPaymentLoading } from './OrderPaymentLoading';
import { OrderResolved } from './OrderResolved';
import { OrderStatus } from './OrderStatus';
import { OrderUnclear } from './OrderUnclear';
import { useSendingOrder } from './useSendingOrder';

/**
 * Derived from the hook, so a view name that is added or renamed there is checked against the
 * switch below.
 */
type SendingOrderView = ReturnType<typeof useSendingOrder>;

function View({ view, rows, isOrderPlaced, isBeingPaid, tryAgain, seeOrder }: SendingOrderView) {
  switch (view) {
    case 'UNCLEAR':
      return <OrderUnclear isBeingPaid={isBeingPaid} />;
    case 'ERROR':
      return <OrderStatus orderInfo={rows} onPressTryAgainButton={tryAgain} />;
    case 'ELSEWHERE':
      return <OrderElsewhere onSeeOrder={seeOrder} />;
    case 'RESOLVED':
      return <OrderResolved />;
    case 'PAYING':
      return <OrderPaymentLoading />;
    // Takes CREATING_ORDER, the one name without a case of its own.
    default:
      return <CreatingOrder isOrderPlaced={isOrderPlaced} orderInfoDetails={rows} />;
  }
}

/** What the customer sees from the press of the pay button until their order opens. */
export function SendingOrder() {
  const order = useSendingOrder();
  const { paymentQuestion, setPaymentQuestion } = useCheckoutStore();
  // Both modals read the same field, so clearing it closes whichever is open, and no two can be
  // open at once.
  const giveUp = () => setPaymentQuestion(undefined);
  return (
    <>
      <View {...order} />
      <CvvDeUnaValidatorModal
        visible={paymentQuestion === 'CVV'}
        onDismiss={giveUp}
        cardPaymentHandler={order.answers.cardPaymentHandler}
      />
      <OtpDunaValidatorModal
        visible={paymentQuestion === 'CODE'}
        onDismiss={giveUp}
        confirmPayment={order.answers.confirmPayment}
        verifyIncompleteOrders={order.answers.verifyIncompleteOrders}
      />
    </>
  );
}
