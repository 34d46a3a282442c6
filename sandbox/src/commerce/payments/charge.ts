import { type OrderStatusOption } from '@crunvo/records';
import { type FastifyRequest } from 'fastify';

import { refusal } from '../../apiError';
import { type Sandbox } from '../../server';
import { isCanceled, type PlacedOrder } from '../orders/placedOrder';
import { requireOwnOrder } from '../orders/requireOwnOrder';
import { type TestCard } from './testCards';

const lateMs = 5000;

/** An order of the caller that one of these providers may be asked to charge. One that is paid already is among them. */
export async function requireOrderToPay(
  sandbox: Sandbox,
  request: FastifyRequest,
  id: unknown,
  ...providerIds: number[]
): Promise<PlacedOrder> {
  const order = await requireOwnOrder(sandbox, request, String(id));
  if (!providerIds.includes(order.paymentMethodId)) throw refusal(409, 'El pedido se paga de otra forma.');
  if (isCanceled(order)) throw refusal(409, 'El pedido está cancelado.');
  return order;
}

/** Asks the customer's bank for the money and writes down what it says. */
export function charge(
  { chargeBook }: Sandbox,
  order: PlacedOrder,
  { behaviour }: Pick<TestCard, 'behaviour'>,
  attempt = order.attempts.at(-1),
): OrderStatusOption {
  if (!attempt) throw new Error('An order that is to be paid has an attempt');
  const isOpen = behaviour === 'pending' || behaviour === 'late';
  const answer = behaviour === 'refused' ? 'REJECTED' : 'APPROVED';
  const entry = chargeBook.charge(order, attempt, isOpen ? 'PENDING' : answer);
  if (behaviour === 'late') setTimeout(() => chargeBook.settle(entry, 'APPROVED'), lateMs).unref();
  return entry.status;
}
