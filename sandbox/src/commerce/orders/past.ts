/*
 * Gives a customer with a profile a ready-made history of orders in one country, on request from
 * the control page. `addPast` registers the route and the buttons; the route calls `rememberPast`,
 * which turns each entry of `memories` into a finished order and hands them all to
 * `orders.remember`. Carts are built and settled by the same engine as live ones, but with dates
 * in the past, so their bills add up like those of real orders.
 */
import { addLine, buildCart, settleCart } from '@crunvo/cart-engine';
import { configureProduct } from '@crunvo/products';
import { type ActivityEntry, type Address, type CountryCode, type StepCode } from '@crunvo/records';

import { ApiError } from '../../apiError';
import { type Sandbox } from '../../server';
import { countryCodes, deliveryChannel, markets } from '../countries';
import { type PastOrder } from './Orders';
import { cashId, getBillOf, type Placement } from './placedOrder';

const day = 24 * 60 * 60_000;
const pickupChannel = 3;

/**
 * One order of the past, in short. A flag that is left out means delivered, eaten and not rated.
 */
interface Memory {
  daysAgo: number;
  /** Which of the dishes that ask nothing, and how many. */
  dish: number;
  /**
   * Of the one dish in the order.
   */
  amount: number;
  isCollected?: boolean;
  isCanceled?: boolean;
  stars?: number;
  /** The customer has begun to say how it was, and was called away. */
  isRatingBegun?: boolean;
}

/**
 * From oldest to newest. Together they cover delivery and pick-up, both kinds canceled, good and
 * bad ratings, one that was begun, and orders without any.
 */
const memories: Memory[] = [
  { daysAgo: 700, dish: 0, amount: 4, isCollected: true, stars: 4 },
  { daysAgo: 540, dish: 1, amount: 3 },
  { daysAgo: 400, dish: 2, amount: 5, isCanceled: true },
  { daysAgo: 250, dish: 3, amount: 2, isCollected: true, stars: 2 },
  { daysAgo: 120, dish: 0, amount: 6 },
  { daysAgo: 45, dish: 1, amount: 2, isCollected: true, isCanceled: true },
  { daysAgo: 20, dish: 2, amount: 3, stars: 5 },
  { daysAgo: 9, dish: 3, amount: 4, isCollected: true, isRatingBegun: true },
  { daysAgo: 2, dish: 0, amount: 2 },
];

/**
 * Undefined where the customer said nothing. Four stars or more give activity 2, fewer give 1; a
 * rating that was only begun has no stars, so it gets 1 as well, with `completed` at 0.
 */
const buildRating = (
  uid: string,
  { stars, isRatingBegun }: Memory,
): Omit<ActivityEntry, 'id' | 'relatedEntityId'> | undefined =>
  stars || isRatingBegun
    ? {
        activity: stars && stars >= 4 ? 2 : 1,
        ownerId: uid,
        ownerData: { name: '' },
        // A rating that was only begun has no stars yet.
        additionalInfo: (stars ? { rate: stars } : {}) as ActivityEntry['additionalInfo'],
        formData: [],
        completed: isRatingBegun ? 0 : 1,
        completedDate: '',
      }
    : undefined;

/** What a customer has ordered in a country over two years: brought and collected, eaten and canceled. */
export function rememberPast(
  { menu, restaurants, customers, orders }: Sandbox,
  uid: string,
  code: CountryCode,
): void {
  const { vendorId, country } = markets[code];
  // Profiles are kept per country, so a customer known in one can still be a stranger in another.
  const user = customers.profileOf(uid, country.id);
  if (!user) throw new ApiError(404, { message: `Nobody is known as ${uid} in ${country.name}` });
  const [store] = restaurants.list(vendorId);
  // Dishes with questions would need answers chosen for them, so they are left out. Products that
  // the menu doesn't find drop out through `?? []`.
  const simpleDishes = (menu.categories(vendorId) ?? [])
    .flatMap(({ products }) => products)
    .flatMap(({ productId }) => menu.product(vendorId, productId) ?? [])
    .filter(({ questions }) => !questions?.length);
  if (!store) return;
  // The home address is put at the restaurant's own position, so the way there has no length.
  const { latitude: lat, longitude: lng } = store;

  const address: Address = {
    id: 0,
    default: false,
    nickname: 'HOME',
    mainStreet: 'Av. Central 12',
    number: '12',
    secondaryStreet: '',
    reference: '',
    numberContactAddress: '',
    lat,
    lng,
    country,
  };

  const remember = (memory: Memory): PastOrder => {
    const { daysAgo, dish, amount, isCollected, isCanceled } = memory;
    // Counted back from now, so the orders keep their age whenever the past is made.
    const placedAt = Date.now() - daysAgo * day;
    const after = (minutes: number) => new Date(placedAt + minutes * 60_000).toISOString();
    const channelId = isCollected ? pickupChannel : deliveryChannel;
    // Null stands for no shipping cost, both for a pick-up and where the restaurant has none to
    // offer.
    const shippingCost = isCollected ? null : (restaurants.shippingCost(store.storeId, { lat, lng }) ?? null);
    // The remainder keeps the index in range: with three simple dishes, dish 3 becomes dish 0.
    // With none at all it is NaN, the lookup finds nothing, and the error below is thrown.
    const product = simpleDishes[dish % simpleDishes.length];
    if (!product) throw new Error('Every menu has a dish that asks nothing');
    const empty = buildCart({ channelId, shippingCost, latitude: lat, longitude: lng }, new Date(placedAt));
    const configured = configureProduct(product, { amount, questionsAndAnswers: [] });
    // The line is added first and the cart settled after, both at the time of the order and not of
    // today.
    const cart = settleCart(addLine(empty, configured, { store, amount }, after(0)), after(0));
    const placement: Placement = {
      uid,
      cart,
      allocation: isCollected ? 'PICKUP_TO_GO' : 'DELIVERY',
      paymentMethodId: cashId,
      tip: 0,
      comment: '',
      user: { ...user, uid },
      address: isCollected ? undefined : address,
      promisedAt: after(30),
      isDeliveryTaxed: false,
    };
    // A canceled order ends right after ORDERED. With eight minutes between steps, a delivered one
    // is done after 32 minutes, a canceled one after 16. Its cash was never handed over, hence the
    // payment that stays PENDING.
    const way: StepCode[] = isCanceled ? ['CANCELED'] : ['TO_ASSIGN', 'ON_ROUTE', 'DISPATCHED'];
    const steps: StepCode[] = ['RECEIVED', 'ORDERED', ...way];
    return {
      ...placement,
      placedAt: after(0),
      payment: { amount: getBillOf(placement).total, status: isCanceled ? 'PENDING' : 'APPROVED' },
      steps: steps.map((step, index) => ({ code: step, at: after(index * 8) })),
      rating: buildRating(uid, memory),
    };
  };
  // Handed over together once all are built, so an error in one leaves none of them behind.
  orders.remember(memories.map(remember));
}

/** Gives customers who have an account a past. */
export function addPast(sandbox: Sandbox): void {
  const { http, identities, customers, controlSections } = sandbox;
  http.post<{ Params: { uid: string; code: CountryCode } }>(
    '/control/pasts/:uid/:code',
    async ({ params: { uid, code } }, reply) => {
      // The type of `Params` isn't checked at run time. Without this test an unknown code would
      // find no market, and `rememberPast` would fail on it instead of answering 404.
      if (!countryCodes.includes(code)) throw new ApiError(404, { message: 'No such country' });
      rememberPast(sandbox, uid, code);
      return reply.code(204).send();
    },
  );
  controlSections.add('Pasts', () =>
    identities.all
      .filter(({ email }) => email)
      .map(({ uid, email }) => ({
        name: email ?? uid,
        state: `${sandbox.orders.of(uid).length} orders`,
        buttons: countryCodes
          .filter((code) => customers.profileOf(uid, markets[code].country.id))
          .map((code) => ({
            label: `Two years in ${code}`,
            method: 'POST',
            path: `/control/pasts/${uid}/${code}`,
          })),
      })),
  );
}
