/*
 * Connects the order endpoints to the code that does the work: placing and retrying, cancelling,
 * history, workflows, arrival at the counter and the move to a new account. Routes that name an
 * order fetch it through requireOwn, which first identifies the caller and then looks only among
 * their orders. What the app gets is made from the PlacedOrder by the describe functions.
 * wasAccepted is the dividing line: before it an order can be given up or turned back into a cart,
 * after it the order shows in the history.
 */
import {
  type Allocation,
  type BaseOrder,
  type NumericText,
  type Order,
  type OrderRequest,
  type RetryOrderRequest,
} from '@crunvo/records';
import { type FastifyRequest } from 'fastify';

import { forbidden, notFound, refusal } from '../../apiError';
import { requireCountry } from '../../customers/callers';
import { type Sandbox } from '../../server';
import { restoreCart } from '../carts/restoreCart';
import { findMarket } from '../countries';
import { dayAt } from '../localTime';
import { describeIssue, describeOrder, describePending } from './describeOrder';
import { getMarketOf, getSoonest, getStepOf, isUnderWay, type PlacedOrder, wasAccepted } from './placedOrder';
import { placeOrder, retryPayment } from './placement';
import { requireOwnOrder } from './requireOwnOrder';
import { trackingPageOf } from './trackingPage';
import { findWorkflow } from './workflows';

/**
 * Everything arrives as text from the query string, and each filter left out lets all orders
 * through.
 */
interface HistoryQuestion {
  vendor_id?: NumericText;
  channel_id?: NumericText;
  category?: string;
  allocation?: Allocation;
  start_date?: string;
  end_date?: string;
  page?: string;
  size?: string;
}

interface OrderRequestOf {
  Params: { id: string };
}

/**
 * The tracking page is worked out on every call, so it appears as soon as the order reaches
 * ON_ROUTE.
 */
const describe = (order: PlacedOrder): Order => describeOrder(order, trackingPageOf(order));

/** An order as lists name it. */
function toRow(order: PlacedOrder): BaseOrder {
  // The four named parts are taken out only to keep them from the rows; the rest is the row.
  const { billingData, shippingAddress, shippingCost, additionalInfo, ...row } = describe(order);
  return row;
}

export function addOrderRoutes(sandbox: Sandbox): void {
  const { http, tokens, orders, documents, identities, coupons } = sandbox;

  const requireOwn = (request: FastifyRequest, id: string | undefined) =>
    requireOwnOrder(sandbox, request, id);

  // Both paths share one handler and so behave alike.
  for (const path of ['/api/z-ave/order', '/api/z-ave/v2/order'])
    http.post<{ Body: OrderRequest }>(path, async (request) => ({
      data: describe(placeOrder(sandbox, await tokens.requireCaller(request), request.body)),
    }));

  http.post<{ Body: RetryOrderRequest }>('/api/z-ave/order/payment-retry', async (request) => ({
    data: describe(retryPayment(sandbox, await tokens.requireCaller(request), request.body)),
  }));

  /** The caller's orders that wait for their payment. */
  http.get<{ Querystring: { vendor_id?: NumericText; channel_id?: string } }>(
    '/api/order/pending',
    async (request) => {
      const { uid } = await tokens.requireCaller(request);
      const { vendor_id: vendorId = '', channel_id: channelId } = request.query;
      return { data: orders.waiting(uid, vendorId, Number(channelId)).map(describePending) };
    },
  );

  /** Gives up an order that nobody has paid. Asked again after a lost answer, it stays given up. */
  http.put<OrderRequestOf>('/v2/order/:id/cancel', async (request) => {
    const order = await requireOwn(request, request.params.id);
    // wasAccepted looks through all steps passed, not just the present one, so an order canceled
    // after its acceptance is refused here too.
    if (wasAccepted(order)) throw refusal(409, 'El pedido ya está en el local y no se puede cancelar.');
    orders.cancel(order);
    return { data: describe(order) };
  });

  /** Puts what an unpaid order was made of back into the cart. */
  http.get<OrderRequestOf>('/api/order/rebuild-cart/:id', async (request) => {
    const order = await requireOwn(request, request.params.id);
    if (wasAccepted(order)) throw refusal(409, 'El pedido ya está en el local.');
    const wallet = coupons.wallet(order.uid, getMarketOf(order).vendorId);
    // requireOwn gives back only the order, so the caller is identified again for restoreCart.
    restoreCart(documents, await tokens.requireCaller(request), order.cart, wallet);
    return {};
  });

  /** The caller's orders, the newest first. Whoever never paid never ordered. */
  http.get<{ Querystring: HistoryQuestion }>('/v2/order/history', async (request) => {
    const { uid } = await tokens.requireCaller(request);
    const { query } = request;
    // Pages count from 1, and zero or less is raised to 1. Page 2 of size 20 takes rows 20 to 39;
    // with 45 found, 40 < 45 says that more follow.
    const page = Math.max(1, Number(query.page ?? 1));
    const size = Math.max(1, Number(query.size ?? 100));
    const found = orders.of(uid).filter((order) => {
      const { vendorId, timeZone } = getMarketOf(order);
      // The day is that of the order's own market, so an order late in the evening counts for the
      // local date. It is compared as text and both ends are included, so the bounds must be
      // written the way dayAt writes them.
      const day = dayAt(timeZone, new Date(order.placedAt));
      // A missing filter falls back to the order's own value and so compares equal to itself.
      return (
        wasAccepted(order) &&
        (query.vendor_id ?? vendorId) === vendorId &&
        (query.channel_id ?? String(order.cart.channelId)) === String(order.cart.channelId) &&
        (query.allocation ?? order.allocation) === order.allocation &&
        (query.category === undefined || query.category === getStepOf(order).category) &&
        (query.start_date ?? day) <= day &&
        day <= (query.end_date ?? day)
      );
    });
    return {
      data: {
        data: found.slice((page - 1) * size, page * size).map(toRow),
        page,
        size,
        hasMorePages: page * size < found.length,
      },
    };
  });

  // Fastify prefers fixed paths to parameters, so a request for the history doesn't land here with
  // 'history' as its id.
  http.get<OrderRequestOf>('/v2/order/:id', async (request) => ({
    data: describe(await requireOwn(request, request.params.id)),
  }));

  /** The steps of a service. Anybody may ask. */
  http.get<{ Querystring: { vendorId?: NumericText; channelId?: string } }>(
    '/api/workflows/find',
    async ({ query: { vendorId, channelId } }) => {
      // An unknown vendor has no country code and a missing channel becomes NaN; either way
      // nothing matches and the answer is a 404.
      const workflow = findWorkflow(findMarket(vendorId)?.country.code, Number(channelId));
      if (workflow) return workflow;
      throw notFound('There is no such workflow');
    },
  );

  // The clientIssueId is read as the id of an order.
  http.get<{ Querystring: { clientIssueId?: string } }>('/api/issues', async (request) =>
    describeIssue(await requireOwn(request, request.query.clientIssueId)),
  );

  /** When the order reached the restaurant's till. */
  http.get<OrderRequestOf>('/api/distribution/log-injection/order/:id', async (request) => {
    const { steps } = await requireOwn(request, request.params.id);
    // An empty list means that the restaurant hasn't accepted the order yet.
    return steps.filter(({ code }) => code === 'ORDERED').map(({ at }) => ({ createdAt: at }));
  });

  /** The customer stands at the counter: the kitchen begins at once, whatever was promised. */
  http.put<OrderRequestOf>('/api/orders/:id/delivery-time', async (request) => {
    const order = await requireOwn(request, request.params.id);
    if (order.allocation === 'DELIVERY' || !isUnderWay(order))
      throw refusal(409, 'Este pedido no se está esperando en el local.');
    // Both times come from toISOString, so comparing them as text compares them in time. The
    // promise only ever moves forward: with 15 minutes of cooking and a promise for 13:00,
    // arriving at 12:30 makes it 12:45, while arriving at 12:50 leaves it at 13:00. A second call
    // keeps the first arrivedAt.
    const soonest = getSoonest(order).toISOString();
    orders.change(order, {
      arrivedAt: order.arrivedAt ?? new Date().toISOString(),
      promisedAt: soonest < order.promisedAt ? soonest : order.promisedAt,
    });
    return {};
  });

  /** Whoever has just got an account takes along what they ordered before. */
  http.post<{ Params: { uid: string }; Body: { countryId?: number } }>(
    '/v2/order/update-user-orders/:uid',
    async (request) => {
      const caller = await tokens.requireCaller(request);
      const { uid } = request.params;
      // Orders go one way only, from an anonymous uid to a caller with an account. An unknown uid
      // is refused just like a registered one.
      if (caller.isAnonymous || !identities.get(uid)?.isAnonymous)
        throw forbidden('Orders move from an anonymous customer to a registered one');
      orders.move(uid, caller.uid, requireCountry(request.body?.countryId).code);
      return {};
    },
  );
}
