import { readFile } from 'node:fs/promises';

import { notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { getMarketOf, getStoreOf, type PlacedOrder } from './placedOrder';

const pageFile = 'sandbox/src/commerce/orders/trackingPage.html';
/** How long a ride takes while orders only move by hand. */
const longestRideSeconds = 90;

const findStep = ({ steps }: PlacedOrder, wanted: string) => steps.find(({ code }) => code === wanted);

/** Where a ride can be watched, in the one country that has such a service, once the rider has left. */
export const trackingPageOf = (order: PlacedOrder): string | undefined =>
  getMarketOf(order).country.code === 'EC' && order.allocation === 'DELIVERY' && findStep(order, 'ON_ROUTE')
    ? `sandbox:/tracking/${order.secret}`
    : undefined;

/** The tracking service's own page. Whoever has its address may look. */
export function addTrackingPage({ http, orders }: Sandbox): void {
  const requireRide = (secret: string): PlacedOrder => {
    const order = orders.all.find((one) => one.secret === secret);
    if (order && trackingPageOf(order)) return order;
    throw notFound('There is no such ride');
  };

  http.get<{ Params: { secret: string } }>('/tracking/:secret', async ({ params }, reply) => {
    requireRide(params.secret);
    return reply.type('text/html').send(await readFile(pageFile, 'utf8'));
  });

  /** How far the rider has come, from 0 at the restaurant to 1 at the door. */
  http.get<{ Params: { secret: string } }>('/tracking/:secret/ride', async ({ params }) => {
    const order = requireRide(params.secret);
    const isDelivered = findStep(order, 'DISPATCHED') !== undefined;
    const seconds = (Date.now() - Date.parse(findStep(order, 'ON_ROUTE')?.at ?? '')) / 1000;
    const expected = orders.secondsPerStep ?? longestRideSeconds;
    return {
      store: getStoreOf(order).storeName,
      address: order.address?.mainStreet,
      isDelivered,
      progress: isDelivered ? 1 : Math.min(0.92, seconds / expected),
    };
  });
}
