import { type FastifyRequest } from 'fastify';

import { notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { type PlacedOrder } from './placedOrder';

/** An order of whoever asks. Those of others are not there for them. */
export async function requireOwnOrder(
  { tokens, orders }: Pick<Sandbox, 'tokens' | 'orders'>,
  request: FastifyRequest,
  id: string | undefined,
): Promise<PlacedOrder> {
  const { uid } = await tokens.requireCaller(request);
  const order = orders.getOwn(uid, Number(id));
  if (order) return order;
  throw notFound(`There is no order ${id}`);
}
