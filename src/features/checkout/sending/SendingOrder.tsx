import { CreatingOrder } from './CreatingOrder';
import { OrderPaymentLoading } from './OrderPaymentLoading';
import { OrderResolved } from './OrderResolved';
import { OrderStatus } from './OrderStatus';
import { OrderUnclear } from './OrderUnclear';
import { useSendingOrder } from './useSendingOrder';

/** What the customer sees from the press of the pay button until their order opens. */
export function SendingOrder() {
  const { view, rows, isOrderPlaced, isBeingPaid, tryAgain } = useSendingOrder();
  switch (view) {
    case 'ERROR':
      return <OrderStatus orderInfo={rows} onPressTryAgainButton={tryAgain} />;
    case 'UNCLEAR':
      return <OrderUnclear isBeingPaid={isBeingPaid} />;
    case 'RESOLVED':
      return <OrderResolved />;
    case 'PAYING':
      return <OrderPaymentLoading />;
    default:
      return <CreatingOrder isOrderPlaced={isOrderPlaced} orderInfoDetails={rows} />;
  }
}
