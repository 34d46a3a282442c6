/*
 * Builds the loggers for what happens to an order after it is placed. Cancelled and refunded
 * orders share a table that removes the raw products and gives Segment the revenue and a product
 * list, while each event adds its own entries for the other back ends.
 */
import { type Differences, event } from '../core/event';
import { currency, given, segmentProducts, type WithProducts } from './values';

/**
 * Id and total are optional, so the tables read them through given instead of relying on their
 * presence.
 */
interface ClosedOrder extends WithProducts {
  orderId?: string | number;
  orderTotal?: number;
}

const closedOrder = {
  without: ['products'],
  segment: {
    without: ['orderTotal'],
    added: { revenue: given('orderTotal'), currency },
    fixed: { products: segmentProducts },
  },
} satisfies Differences<ClosedOrder>;

/**
 * For a refund, an order total of 80 goes out as value to Firebase, valueToSum to Facebook and
 * revenue to Segment. The spread comes first, so each event's own entries sit beside the shared
 * Segment one.
 */
export const order = {
  logCancelOrder: event<ClosedOrder>('cancelOrder', ['cancel_order', 'CancelOrder', 'Order Cancelled'], {
    ...closedOrder,
    facebook: { without: ['orderId'], fixed: { fb_content_id: given('orderId') } },
  }),
  logRateOrder: event<{
    orderId?: string | number;
    score?: number;
    /**
     * For Facebook the maximum is listed twice, as maxScore and as fb_max_rating_value; a score of
     * 4 out of 5 sends 5 under both, with the 4 as score and as valueToSum.
     */
    maxScore?: number;
    contentType?: string;
  }>('rateOrder', ['rate_order', 'fb_mobile_rate', 'Rate Order'], {
    facebook: {
      without: ['orderId', 'contentType'],
      added: { maxScore: given('maxScore'), score: given('score') },
      fixed: {
        fb_content_id: given('orderId'),
        fb_max_rating_value: given('maxScore'),
        fb_content_type: given('contentType'),
      },
      valueToSum: given('score'),
    },
  }),
  logRequestRefund: event<ClosedOrder>('requestRefund', ['refund', 'RequestRefund', 'Order Refunded'], {
    ...closedOrder,
    firebase: {
      without: ['orderId', 'orderTotal'],
      added: { currency },
      fixed: { transaction_id: given('orderId'), value: given('orderTotal') },
    },
    facebook: {
      without: ['currency', 'orderTotal', 'orderId'],
      fixed: { fb_content_id: given('orderId'), fb_currency: currency },
      valueToSum: given('orderTotal'),
    },
  }),
};

/**
 * The order id is renamed to fb_content_id for Facebook only, as with cancelled orders.
 */
export const fulfillment = {
  logViewFulfillmentStep: event('viewFulfillmentStep', [
    'view_fulfillment_step',
    'ViewFulfillmentStep',
    'View Fulfillment Step',
  ]),
  logViewTracking: event<{ orderId?: string | number }>(
    'viewTracking',
    ['view_tracking', 'ViewTracking', 'View Tracking'],
    { facebook: { without: ['orderId'], fixed: { fb_content_id: given('orderId') } } },
  ),
};
