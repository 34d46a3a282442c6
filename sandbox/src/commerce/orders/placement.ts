/*
 * Turns a request into a checked Placement and hands it to orders.place, both for a first order
 * and for another try at paying one that still waits. The cart is checked again first, because the
 * market, the promised time and the bill are all worked out from the checked copy. The amount is
 * compared last, once method, tip and delivery tax are settled. Each failed step throws an
 * ApiError, so nothing is placed unless the whole chain has passed.
 */
import { findBrokenLimit, getShoppingCartProducts } from '@crunvo/cart-engine';
import { writePrice } from '@crunvo/products';
import {
  type Address,
  type AppParameters,
  type BillingData,
  type Cart,
  type OrderPayment,
  type OrderRequest,
  type OrderUser,
  type RetryOrderRequest,
  type User,
} from '@crunvo/records';

import { ApiError } from '../../apiError';
import { addressFields, billingFields, isNumberWithin, isText, pick } from '../../customers/fields';
import { isEmail } from '../../identity/identities';
import { type Sandbox } from '../../server';
import { type Caller } from '../../tokens';
import { checkCart, listAlerts } from '../carts/checkCart';
import { findCart } from '../carts/ownCarts';
import { deliveryChannel, type Market } from '../countries';
import { momentOf } from '../localTime';
import {
  getBillOf,
  getMarketOf,
  getSoonest,
  getStoreOf,
  isWaitingForPayment,
  type PlacedOrder,
  type Placement,
  wasAccepted,
} from './placedOrder';

/** The clocks of phones differ. */
const toleranceMs = 5 * 60_000;

/**
 * The status goes in twice: as that of the ApiError and inside the body that the app reads.
 */
const refusal = (status: number, message: string) => new ApiError(status, { statusCode: status, message });

/** The cart as the books have it, delivered to the `address` if there is one, or why it can't be ordered. */
function requireFineCart(sandbox: Sandbox, uid: string, cart: Cart, address?: Address): Cart {
  const checked = checkCart(sandbox, uid, cart, address);
  // Coverage is tested ahead of the alerts so that it gets a sentence of its own.
  if (checked.stores.some(({ type }) => type === 'OUT_OF_COVERAGE'))
    throw refusal(409, 'El local no llega a esa dirección.');
  const alerts = listAlerts(checked).map(({ type, message }) => (message ? `${type}: ${message}` : type));
  if (alerts.length > 0) throw refusal(409, alerts.join('; '));
  // This has to come before getStoreOf, which throws a plain Error instead of a refusal when the
  // cart has no store.
  if (getShoppingCartProducts(checked.cart).length === 0) throw refusal(409, 'El carrito está vacío.');
  const store = getStoreOf(checked);
  const limit = findBrokenLimit(store, checked.cart);
  if (limit) throw refusal(409, `Fuera del límite del local: ${limit.kind} ${limit.amount}`);
  // Callers must go on with this cart and not the one they passed in, since the limits were tested
  // against this one.
  return checked.cart;
}

/** A registered customer is known; whoever has no account says who they are. */
function requireUser(
  { customers }: Sandbox,
  { uid, isAnonymous }: Caller,
  market: Market,
  body: OrderRequest,
) {
  // An anonymous caller skips the lookup and is described by the body; a signed-in one without a
  // profile gets a 404 and can't fill the gap from the body.
  const profile = isAnonymous ? undefined : customers.profileOf(uid, market.country.id);
  if (profile) return profile;
  if (!isAnonymous) throw new ApiError(404, { statusCode: 404, error: `No user for uid: ${uid}` });
  const user = pick<User>(body.user, ['name', 'lastname', 'email', 'document', 'documentType', 'phone']);
  if (!isText(user.name) || !isText(user.email) || !isEmail(user.email))
    throw refusal(422, 'Faltan los datos de quien pide.');
  // The uid comes from the caller, as pick takes only the six named fields from the body.
  return { ...user, uid } satisfies OrderUser;
}

function requireAddress({ customers }: Sandbox, { uid, isAnonymous }: Caller, body: OrderRequest): Address {
  const given = pick<Address>(body.shippingAddress, addressFields) as Address;
  // Signed-in callers name a saved address by its id, looked up under their own uid, and an
  // address written out in the body is ignored for them. Both kinds then pass the same test for a
  // street and coordinates.
  const address = isAnonymous ? given : customers.addresses.get(uid, Number(body.shippingAddressByUserId));
  if (
    !address ||
    !isText(address.mainStreet) ||
    !isNumberWithin(90)(address.lat) ||
    !isNumberWithin(180)(address.lng)
  )
    throw refusal(422, 'Falta la dirección de entrega.');
  return address;
}

function readBilling({ customers }: Sandbox, { uid, isAnonymous }: Caller, body: OrderRequest) {
  if (isAnonymous)
    return body.billingData ? (pick<BillingData>(body.billingData, billingFields) as BillingData) : undefined;
  // Billing data is optional, so leaving the id out is fine, but an id that finds nothing is
  // refused rather than dropped.
  if (body.billingDataByUserId === undefined) return undefined;
  const billing = customers.billingData.get(uid, Number(body.billingDataByUserId));
  if (!billing) throw refusal(422, 'No encontramos esos datos de facturación.');
  return billing;
}

/** When the order is promised for. A restaurant has to be open when somebody comes to collect. */
function getPromisedTime(
  { restaurants }: Sandbox,
  placement: Pick<Placement, 'cart'>,
  body: OrderRequest,
): Date {
  const { channelId } = placement.cart;
  const soonest = getSoonest(placement);
  // Only an explicit false asks for a later time. A missing pickup or a missing forNow counts as
  // now, and a delivery can't be scheduled here at all.
  if (channelId === deliveryChannel || body.pickup?.forNow !== false) return soonest;

  const chosen = momentOf(getMarketOf(placement).timeZone, String(body.pickup.scheduleTime));
  // With a soonest moment of 12:20, a choice of 12:16 passes and one of exactly 12:15 does not. An
  // invalid date compares as false and is refused too.
  const isLateEnough = chosen.getTime() > soonest.getTime() - toleranceMs;
  if (!isLateEnough || !restaurants.isOpenAt(getStoreOf(placement).storeId, String(channelId), chosen))
    throw refusal(422, 'El local no puede tener el pedido a esa hora.');
  return chosen;
}

/** The app says what it shows the customer; an order for any other amount is not what they agreed to. */
function requireAgreedAmount(
  { paymentMethods }: Sandbox,
  placement: Placement,
  payment: Partial<OrderPayment>,
): void {
  if (!paymentMethods.accepts(getMarketOf(placement), placement.paymentMethodId))
    throw refusal(422, 'No aceptamos esa forma de pago.');
  const { total } = getBillOf(placement);
  // Half a cent absorbs the rounding of floating point: against a total of 12.50, 12.504 passes
  // and 12.51 is refused. A missing amount becomes NaN, which fails the comparison and so is
  // refused.
  if (Math.abs(total - Number(payment.paymentAmount)) < 0.005) return;
  throw refusal(409, `El total es ${writePrice(getMarketOf(placement).country.code, total)}.`);
}

/**
 * A tip counts for deliveries only; for other channels whatever was sent becomes 0 without an
 * error. Numbers sent as text, negative ones, NaN and Infinity are refused.
 */
const readTip = (placement: Pick<Placement, 'cart'>, tip: unknown): number => {
  if (tip === undefined || placement.cart.channelId !== deliveryChannel) return 0;
  if (typeof tip === 'number' && tip >= 0 && Number.isFinite(tip)) return tip;
  throw refusal(422, 'La propina no es un monto.');
};

/** Makes an order of the caller's own cart. Sent again after it was accepted, it is the same order. */
export function placeOrder(sandbox: Sandbox, caller: Caller, body: OrderRequest): PlacedOrder {
  const { orders, documents } = sandbox;
  const cartId = String(body?.shoppingCartId);
  // Looked up before the cart, so a repeated request doesn't depend on the cart still being there
  // or still passing its checks. An order that is only waiting for payment is not returned here
  // and goes through everything below again.
  const accepted = orders.of(caller.uid).find((order) => order.cart.id === cartId && wasAccepted(order));
  if (accepted) return accepted;

  const stored = findCart(documents, caller.uid, cartId)?.cart;
  if (!stored) throw refusal(404, 'No encontramos ese carrito.');
  const isDelivery = stored.channelId === deliveryChannel;
  // The channel of the cart and the allocation in the body must agree on whether this is a
  // delivery; otherwise the address and the fees would belong to different services.
  if (isDelivery !== (body.allocation === 'DELIVERY')) throw refusal(409, 'El carrito es de otro servicio.');
  const address = isDelivery ? requireAddress(sandbox, caller, body) : undefined;
  const cart = requireFineCart(sandbox, caller.uid, stored, address);
  const market = getMarketOf({ cart });

  // Only the first payment method is read. Without one, its id and amount become NaN and
  // requireAgreedAmount refuses the order.
  const [payment] = body.paymentMethod ?? [];
  const parameters = documents.read<AppParameters>(`appParameters/${market.country.code}`);
  const placement: Placement = {
    uid: caller.uid,
    cart,
    allocation: body.allocation,
    paymentMethodId: Number(payment?.paymentMethodId),
    tip: readTip({ cart }, body.tip),
    comment: String(body.comment ?? ''),
    user: requireUser(sandbox, caller, market, body),
    address,
    billing: readBilling(sandbox, caller, body),
    promisedAt: getPromisedTime(sandbox, { cart }, body).toISOString(),
    isDeliveryTaxed: parameters?.featureFlags?.withOldIGTF === true,
  };
  requireAgreedAmount(sandbox, placement, payment ?? {});
  return orders.place(placement);
}

/** Pays an order that waits, perhaps in another way than at first. */
export function retryPayment(sandbox: Sandbox, caller: Caller, body: RetryOrderRequest): PlacedOrder {
  const { orders } = sandbox;
  const order = orders.getOwn(caller.uid, Number(body?.orderId));
  if (!order || !isWaitingForPayment(order)) throw refusal(404, 'No hay un pedido que espere su pago.');
  // User, address, billing and promised time stay as first placed. A comment left out keeps the
  // old one, while a tip left out becomes 0. The spread also carries the id, secret, steps and
  // attempts along at run time, though Placement doesn't show them.
  const placement: Placement = {
    ...order,
    cart: requireFineCart(sandbox, caller.uid, order.cart),
    paymentMethodId: Number(body.paymentMethodId),
    tip: readTip(order, body.tip),
    comment: String(body.comment ?? order.comment),
  };
  // Here the body itself carries the amount, where a first order has it inside its payment method.
  requireAgreedAmount(sandbox, placement, body);
  return orders.place(placement);
}
