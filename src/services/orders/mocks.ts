/*
 * Sample answers for orders. What mockPostOrder receives is kept in an array in memory, from which
 * the details and, unless a constant asks for the initial history, the list of orders are filled.
 * The builders supply whatever a kept order lacks.
 */
import { type BaseOrder, type Order, type PendingOrder, type RetryOrderRequest } from '@crunvo/records';

import { orderBuilders, utils } from '@/builders';
import { createBuilders } from '@/builders/createBuilders';
import { CONSTANTS } from '@/config/constants';

/** What was ordered in this run. */
const remembered: Partial<Order>[] = [];

export function mockOrderDetails(orderId: number | string): Order {
  // Ids are compared strictly, so '7' has to become 7 before the search.
  const id = Number(orderId);
  // The remembered fields come last and win over the built ones. Without a match, undefined is
  // spread, which adds nothing.
  return orderBuilders.buildOrderDetails({
    id,
    shoppingCart: orderBuilders.buildOrderShoppingCart({
      stores: [orderBuilders.buildOrderStore({ products: orderBuilders.genOrderProducts(4) })],
      paidPaymentMethods: orderBuilders.genOrderPaymentMethods(1),
    }),
    ...remembered.find((order) => order.id === id),
  });
}

export function mockPostOrder(order: Partial<Order> | RetryOrderRequest): Order {
  remembered.push(order);
  return orderBuilders.buildOrderDetails(order);
}

const initialHistory: Partial<BaseOrder>[] = [
  { id: 1, seq_id: '20382726', stepCategory: 'IN_PROGRESS' },
  { id: 2, stepCategory: 'DONE' },
  { id: 3, stepCategory: 'IN_PROGRESS' },
];

/**
 * Mapped anew at each call, so orders posted in between appear when the remembered ones are used.
 */
export const mockOrderHistory = (): BaseOrder[] =>
  (CONSTANTS.API.MOCK_WITH_INITIAL_USER_DATA ? initialHistory : remembered).map((order) =>
    orderBuilders.buildBaseOrder(order),
  );

export const { buildIncompleteOrder, genIncompleteOrders } = createBuilders(
  {
    IncompleteOrder: [
      'IncompleteOrders',
      (): PendingOrder => ({
        id: utils.genNumericId(),
        created_at: utils.genDate(),
        issue_id: null,
        payment_status: 'CANCELED',
        seq_val: orderBuilders.genSeqId(),
        status_category: 'IN_PROGRESS',
        status_code: 'PAYMENT_IN_PROGRESS',
        status_id: utils.genNumericId(),
        status_name: utils.genWord(),
        uid: utils.genId(),
      }),
    ],
  },
  9,
);

export const mockIncompleteOrders = genIncompleteOrders;
