import { type LiveOrders, type LiveOrderStep } from '@crunvo/records';

import { createFieldStore } from './createFieldStore';

/** An order on its way, and whether the customer has looked at it in the history. */
export interface OrderInProgress {
  orderId: string;
  viewed: boolean;
}

export interface OrdersState {
  liveOrders: LiveOrders | undefined;
  /** The live step of the order that is open in the order detail. */
  selectedLiveOrderStep: LiveOrderStep | undefined;
  ordersInProgress: OrderInProgress[];
  isRepeatingOrder: boolean;
}

export const defaultValues: OrdersState = {
  liveOrders: undefined,
  selectedLiveOrderStep: undefined,
  ordersInProgress: [],
  isRepeatingOrder: false,
};

export const useOrdersStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(defaultValues),
}));
