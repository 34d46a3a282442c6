import { type Order } from '@crunvo/records';
import { useEffect, useEffectEvent } from 'react';

import { useOrdersStore } from '@/stores/useOrdersStore';

import { getCurrentStep, getLiveOrderStepHelper } from './steps';

/** Follows an order live. `readAt` tells when its record was read last. */
export function useCurrentStep(order: Order | undefined, readAt: number) {
  const liveStep = useOrdersStore(({ liveOrders }) =>
    getLiveOrderStepHelper(order?.id, order?.additionalInfo?.workflowId, liveOrders),
  );
  const selectedStep = useOrdersStore((state) => state.selectedLiveOrderStep);
  const { setSelectedLiveOrderStep } = useOrdersStore.getState();

  useEffect(() => {
    if (liveStep) setSelectedLiveOrderStep(liveStep);
  }, [liveStep, setSelectedLiveOrderStep]);

  // A live step that has gone stands until the record knows as much, or the order would go back for a moment.
  const takeRecord = useEffectEvent(() => setSelectedLiveOrderStep(liveStep));
  useEffect(() => takeRecord(), [readAt]);

  useEffect(() => () => setSelectedLiveOrderStep(undefined), [setSelectedLiveOrderStep]);
  return getCurrentStep(order, liveStep ?? selectedStep);
}
