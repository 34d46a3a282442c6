/*
 * Chooses the page for the state an order is in and hands it the parts of the view it needs. A
 * refused payment goes before everything else; after that the code of the current step decides.
 * The row of steps is prepared once and placed by each case, either over a map or in the flow of
 * the page.
 */
import { StyleSheet, View } from 'react-native';

import { OrderSteps } from '../OrderSteps';
import { type Arrival } from '../useArrival';
import { type OrderOnItsWay } from '../useOrder';
import { CancelledOrderStatus } from './CancelledOrderStatus';
import { DeliveredOrderStatus } from './DeliveredOrderStatus';
import { DeliveringOrderStatus } from './DeliveringOrderStatus';
import { ReceivedOrderStatus } from './ReceivedOrderStatus';
import { RefusedPaymentStatus } from './RefusedPaymentStatus';
import { type RenameOrderProps } from './RenameOrder';
import { getStorePoint } from './rideMap';
import { StoreMap } from './StoreMap';

interface StatusSectionProps extends RenameOrderProps {
  view: OrderOnItsWay;
  arrival: Arrival;
}

/** Where the order is now: the step that the restaurant has come to decides what there is to see. */
export function StatusSection({ view, arrival, name, onRename }: StatusSectionProps) {
  const { order, step, isDelivery, isPickup, hasTrackingPage, workflowSteps } = view;
  // A missing step gives empty texts, so the pages can rely on strings.
  const texts = { title: step?.title_frontend ?? '', description: step?.description_frontend ?? '' };
  const code = { isPickup, qrUrl: view.qrText, isQrAwaited: view.isQrAwaited };
  // The tracking page says itself how far a delivery has come.
  const steps = !(isDelivery && hasTrackingPage) && (
    <OrderSteps orderDetails={order} currentStep={step} orderSteps={workflowSteps} />
  );

  // Must stand before the switch: the step may still have a code that would show the order as
  // running.
  if (view.isPaymentRefused) return <RefusedPaymentStatus />;
  switch (step?.code) {
    // The steps lie over the map only if there is one. getStorePoint is the same test by which
    // StoreMap draws or not; without a point the steps stay in the flow, where they can't cover
    // the texts below.
    case 'START':
    case 'ORDERED':
    case 'TO_ASSIGN':
      return (
        <View>
          {isPickup && <StoreMap order={order} />}
          <View style={isPickup && getStorePoint(order) && styles.onMap}>{steps}</View>
          <ReceivedOrderStatus {...texts} {...code} onRetryQrCode={view.retryQrCode} />
        </View>
      );
    // The steps come after the page in the tree, so they are drawn on top of its map.
    case 'ON_ROUTE':
      return (
        <View>
          <DeliveringOrderStatus
            {...texts}
            {...code}
            onRetryQrCode={view.retryQrCode}
            orderDetails={order}
            arrival={arrival}
          />
          <View style={styles.onMap}>{steps}</View>
        </View>
      );
    case 'DISPATCHED':
      return (
        <View>
          {steps}
          <DeliveredOrderStatus {...texts} orderDetails={order} name={name} onRename={onRename} />
        </View>
      );
    case 'CANCELLED':
    case 'CANCELED':
      return <CancelledOrderStatus {...texts} />;
    // Taken for a code not listed above and for an order without a step: the received page,
    // without steps or map.
    default:
      return <ReceivedOrderStatus {...texts} {...code} />;
  }
}

/**
 * Takes the steps out of the flow and pins them to the top of the surrounding view, where the map
 * begins.
 */
const styles = StyleSheet.create({ onMap: { position: 'absolute', top: 0, left: 0, right: 0 } });
