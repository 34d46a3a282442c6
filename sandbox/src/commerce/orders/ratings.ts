import { type ActivityEntry } from '@crunvo/records';
import { type FastifyRequest } from 'fastify';

import { ApiError } from '../../apiError';
import { pick } from '../../customers/fields';
import { type Sandbox } from '../../server';
import { getStepOf } from './placedOrder';
import { ratingForms } from './ratingForms';

const notFound = (message: string) => new ApiError(404, { error: 'Not Found', message });

type Answers = Partial<ActivityEntry> | undefined;

/** How customers liked their orders. */
export function addRatings({ http, tokens, orders }: Sandbox): void {
  const requireOrder = async (request: FastifyRequest, id: string | undefined) => {
    const { uid } = await tokens.requireCaller(request);
    const order = orders.getOwn(uid, Number(id));
    if (order) return order;
    throw notFound(`There is no order ${id}`);
  };

  const read = (body: Answers): Partial<ActivityEntry> => {
    const answers = pick<ActivityEntry>(body, [
      'activity',
      'ownerData',
      'additionalInfo',
      'formData',
      'completed',
      'completedDate',
    ]);
    const rate = answers.additionalInfo?.rate;
    if (Number.isInteger(rate) && Number(rate) >= 1 && Number(rate) <= 5) return answers;
    throw new ApiError(422, { code: '422', message: 'Una calificación tiene de una a cinco estrellas.' });
  };

  http.get<{ Params: { id: string } }>('/api/activities/activity/:id', async (request) => {
    await tokens.requireCaller(request);
    const form = ratingForms.find(({ id }) => id === Number(request.params.id));
    if (!form) throw notFound(`There is no form ${request.params.id}`);
    return form;
  });

  /** The rating of an order; an empty body while there is none. */
  http.get<{ Params: { id: string } }>(
    '/api/activities/activityEntry/findByRelatedEntity/:id',
    async (request, reply) => reply.send((await requireOrder(request, request.params.id)).rating),
  );

  /** Rates an order that has ended well. Sent again, the first rating stands. */
  http.post<{ Body: Answers }>('/api/activities/activityEntry', async (request) => {
    const order = await requireOrder(request, request.body?.relatedEntityId);
    if (getStepOf(order).code !== 'DISPATCHED')
      throw new ApiError(409, { code: '409', message: 'El pedido todavía no se ha entregado.' });
    const rating = {
      ...read(request.body),
      id: order.id,
      ownerId: order.uid,
      relatedEntityId: String(order.id),
    } as ActivityEntry;
    if (!order.rating) orders.change(order, { rating });
    return order.rating;
  });

  /** Completes a rating that was only begun. */
  http.put<{ Params: { id: string }; Body: Answers }>(
    '/api/activities/activityEntry/:id',
    async (request) => {
      const order = await requireOrder(request, request.params.id);
      if (!order.rating || order.rating.completed)
        throw new ApiError(409, { code: '409', message: 'Este pedido ya está calificado.' });
      orders.change(order, { rating: { ...order.rating, ...read(request.body) } });
      return order.rating;
    },
  );
}
