/*
 * Drives orders from outside the customer's app: a timer lets them move at the set pace, and the
 * control routes push a single order or change that pace. The rows of the "Orders" section carry
 * buttons that call these same routes, so a press and a test's request take the same path into
 * `orders`. No state is kept here besides the timer; `orders` holds the steps and the pace.
 */
import { writePrice } from '@crunvo/products';
import { ApiError } from '../../apiError';
import { type ControlButton, type ControlRow } from '../../control/sections';
import { type Sandbox } from '../../server';
import {
  getBillOf,
  getMarketOf,
  getStepOf,
  getStoreOf,
  isUnderWay,
  isWaitingForPayment,
  type PlacedOrder,
} from './placedOrder';

/**
 * Steps can come up to about this much late: with 5 seconds per step, an order moves on after 5 to
 * 5.25 seconds.
 */
const checkEveryMs = 250;
const shownOrders = 30;

/** Lets orders move by themselves, and people and tests push them. */
export function addOrderControl({ http, orders, controlSections }: Sandbox): void {
  const clock = setInterval(() => orders.passTime(), checkEveryMs);
  // Without this, the timer alone would keep the Node process from ending.
  clock.unref();
  http.addHook('onClose', async () => clearInterval(clock));

  const actions: Record<string, (order: PlacedOrder) => void> = {
    next: (order) => orders.advance(order),
    cancel: (order) => orders.cancel(order),
    pay: ({ id }) => void orders.markPaid(id),
    reject: ({ id }) => void orders.markRejected(id),
  };

  /** Moves an order: "next" step, "cancel", or what a payment provider would say, "pay" and "reject". */
  http.post<{ Params: { id: string; action: string } }>(
    '/control/orders/:id/:action',
    async ({ params }, reply) => {
      // An id that isn't a number becomes NaN, which equals no order's id, so it ends in the 404
      // below.
      const order = orders.get(Number(params.id));
      // Only own keys count: a plain lookup of "constructor" would find the function that every
      // object inherits.
      const act = Object.hasOwn(actions, params.action) ? actions[params.action] : undefined;
      if (!order || !act) throw new ApiError(404, { message: 'No such order or action' });
      // `orders` decides whether the action fits. "next" for an order that isn't under way changes
      // nothing and is still answered with 204.
      act(order);
      return reply.code(204).send();
    },
  );
  /** How long orders stay at each step: {"secondsPerStep": 5}; null stops them. */
  http.put<{ Body: { secondsPerStep: number | null } }>('/control/order-pace', async ({ body }, reply) => {
    // JSON has no undefined, so null stands for "stopped" on the wire; 0 stays 0 and moves orders
    // at every check.
    orders.setPace(body.secondsPerStep ?? undefined);
    return reply.code(204).send();
  });

  const pace = (label: string, secondsPerStep: number | null): ControlButton => ({
    label,
    method: 'PUT',
    path: '/control/order-pace',
    body: { secondsPerStep },
  });
  const describe = (order: PlacedOrder): ControlRow => {
    const press = (label: string, action: string): ControlButton => ({
      label,
      method: 'POST',
      path: `/control/orders/${order.id}/${action}`,
    });
    const total = writePrice(getMarketOf(order).country.code, getBillOf(order).total);
    return {
      name: `${order.id}, ${order.user.name ?? order.uid}, ${getStoreOf(order).storeName}, ${total}`,
      state: `${getStepOf(order).name}${order.arrivedAt && isUnderWay(order) ? ', the customer is there' : ''}`,
      buttons: [
        ...(isUnderWay(order) ? [press('Next step', 'next')] : []),
        ...(isWaitingForPayment(order) ? [press('Paid', 'pay'), press('Payment refused', 'reject')] : []),
        ...(isUnderWay(order) || isWaitingForPayment(order) ? [press('Cancel', 'cancel')] : []),
      ],
    };
  };
  controlSections.add('Orders', () => [
    {
      name: 'Pace',
      state: orders.secondsPerStep === undefined ? 'stopped' : `a step every ${orders.secondsPerStep} s`,
      buttons: [pace('Stop', null), pace('5 s', 5), pace('30 s', 30)],
    },
    ...orders.all.slice(0, shownOrders).map(describe),
  ]);
}
