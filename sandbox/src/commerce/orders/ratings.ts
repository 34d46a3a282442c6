/*
 * Serves the rating forms and keeps one rating on each order, under the order's own id. A rating
 * is posted once the order is dispatched, and may then be completed by a put until it is marked as
 * completed. Both writes go through read, which picks the allowed fields and insists on a rate,
 * and then through orders.change.
 */
import { type ActivityEntry } from '@crunvo/records';
import { type FastifyRequest } from 'fastify';

import { notFound, refusal } from '../../apiError';
import { pick } from '../../customers/fields';
import { type Sandbox } from '../../server';
import { getStepOf } from './placedOrder';
import { ratingForms } from './ratingForms';
import { requireOwnOrder } from './requireOwnOrder';

type Answers = Partial<ActivityEntry> | undefined;

/** How customers liked their orders. */
export function addRatings(sandbox: Sandbox): void {
  const { http, tokens, orders } = sandbox;
  const requireOrder = (request: FastifyRequest, id: string | undefined) =>
    requireOwnOrder(sandbox, request, id);

  // Ids and owner are not among the picked fields, so a body can't set them.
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
    // Number.isInteger doesn't convert, so 4.5 and the text '5' are both refused; the Number calls
    // only satisfy the type checker.
    if (Number.isInteger(rate) && Number(rate) >= 1 && Number(rate) <= 5) return answers;
    throw refusal(422, 'Una calificación tiene de una a cinco estrellas.');
  };

  http.get<{ Params: { id: string } }>('/api/activities/activity/:id', async (request) => {
    await tokens.requireCaller(request);
    // An id that isn't a number becomes NaN, matches no form and ends as a 404.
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
    // The code is compared and not the category, because a canceled order is DONE as well.
    if (getStepOf(order).code !== 'DISPATCHED') throw refusal(409, 'El pedido todavía no se ha entregado.');
    const rating = {
      ...read(request.body),
      id: order.id,
      ownerId: order.uid,
      relatedEntityId: String(order.id),
    } as ActivityEntry;
    // A repeat is still validated by read above, but its answers are dropped. The return relies on
    // change writing to this same order object.
    if (!order.rating) orders.change(order, { rating });
    return order.rating;
  });

  /** Completes a rating that was only begun. */
  http.put<{ Params: { id: string }; Body: Answers }>(
    '/api/activities/activityEntry/:id',
    async (request) => {
      const order = await requireOrder(request, request.params.id);
      if (!order.rating || order.rating.completed) throw refusal(409, 'Este pedido ya está calificado.');
      // The new answers go over the old ones and must carry a valid rate again. Once they set
      // completed, the test above closes the rating.
      orders.change(order, { rating: { ...order.rating, ...read(request.body) } });
      return order.rating;
    },
  );
}
