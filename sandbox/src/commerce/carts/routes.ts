/*
 * Answers three requests about a customer's stored cart: checking it, putting a coupon on it and
 * taking one off. Each handler gets the uid from the caller's token, derives the document path
 * from it and reads the cart there. Checking leaves the judging to `checkCart` and keeps in the
 * stored cart what came of it. Applying a coupon does its own checks and refuses by throwing, all
 * of it before the one write at the end. Whatever is written passes through `settleCart` first.
 */
import {
  applyBenefit,
  type ApplyBenefitRequest,
  type CartRequest,
  defaultCartName,
  getCartPath,
  getGiftId,
  type Gift,
  removeBenefit,
  type RemoveBenefitRequest,
  serverPaths,
  settleCart,
  type ValidateCartReply,
  type ValidateCartRequest,
} from '@crunvo/cart-engine';
import { configureProduct, isConfigured } from '@crunvo/products';
import { type Benefit, type Cart, type Store } from '@crunvo/records';

import { refusal } from '../../apiError';
import { type Sandbox } from '../../server';
import { deliveryChannel, findMarket } from '../countries';
import { type Point } from '../stores';
import { findBenefitAlert } from './benefitAlerts';
import { checkCart, listAlerts, withTodaysPrices } from './checkCart';
import { requireReadable } from './ownCarts';

/**
 * Both coordinates must be numbers. With only a latitude this gives undefined, and the default of
 * `checkCart` then takes the place stored in the cart.
 */
const readPlace = ({ latitude, longitude }: ValidateCartRequest): Point | undefined =>
  typeof latitude === 'number' && typeof longitude === 'number'
    ? { lat: latitude, lng: longitude }
    : undefined;

/** The back end's side of the cart engine. Only the token says whose cart it is. */
export function addCartRoutes(sandbox: Sandbox): void {
  const { http, documents, tokens, restaurants, menu, coupons } = sandbox;

  // Only a literal true selects the anonymous path; the text "true" does not. The request may name
  // the cart, but the customer id comes from the uid that the handler passes in.
  const locate = (uid: string, { shoppingCartName, anonymous }: Partial<CartRequest> = {}) =>
    getCartPath({
      shoppingCartName: String(shoppingCartName ?? defaultCartName),
      anonymous: anonymous === true,
      accountId: 1,
      customerId: uid,
    });
  const write = (path: string, cart: Cart) =>
    documents.write(path, settleCart(cart, new Date().toISOString()));

  http.post<{ Body: ValidateCartRequest }>(
    serverPaths.validateCart,
    async (request): Promise<ValidateCartReply> => {
      const { uid } = await tokens.requireCaller(request);
      const path = locate(uid, request.body);
      const stored = documents.read<Cart>(path);
      if (!stored) return { stores: [], products: [] };

      // `checkCart` calls `requireReadable` itself, which is why this handler doesn't, unlike the
      // other two.
      const checked = checkCart(sandbox, uid, stored, readPlace(request.body));
      const { latitude, longitude, shippingCost } = checked.cart;
      // Built on the stored cart, so lines that can't be sold stay in it. With any alert the
      // spread of false adds nothing, and the old place and shipping cost remain. Spreading
      // `stored` first also keeps its key order, on which the text comparison below depends.
      const next: Cart = {
        ...stored,
        // Who is told of a new price finds it in the cart, and can agree to it.
        stores: withTodaysPrices(stored, checked.cart),
        benefits: checked.benefits,
        ...(listAlerts(checked).length === 0 && { latitude, longitude, shippingCost }),
      };
      // Who follows the cart hears of it only when something has changed.
      if (JSON.stringify(next) !== JSON.stringify(stored)) write(path, next);
      // Benefit alerts are not in the reply: they travel in the `benefits` of the written cart.
      return { stores: checked.stores, products: checked.products };
    },
  );

  /** The gift as the menu has it, with what the customer chose about it. */
  function readGift(benefit: Benefit, store: Store, { gift }: ApplyBenefitRequest): Gift | undefined {
    if (benefit.type !== 'PRODUCT') return undefined;
    const product = menu.product(store.vendor.id, getGiftId(benefit) ?? '');
    if (!product?.available || !gift || gift.product.productId !== product.productId)
      throw refusal(409, 'El regalo de este cupón no está disponible.');
    const { questionsAndAnswers, category, comment } = gift.product;
    // Only the answers, category and comment are taken from the request, and the amount is fixed
    // at 1, which `checkCart` later demands of a gift line.
    const configured = {
      ...configureProduct(product, { amount: 1, questionsAndAnswers }),
      category,
      comment,
    };
    if (!isConfigured(configured)) throw refusal(409, 'Al regalo de este cupón le falta una elección.');
    return { product: configured, store };
  }

  http.post<{ Body: ApplyBenefitRequest }>(serverPaths.applyBenefit, async (request) => {
    const { uid } = await tokens.requireCaller(request);
    const { body } = request;
    const path = locate(uid, body);
    const cart = documents.read<Cart>(path);
    if (!cart) throw refusal(404, 'No hay un carrito al que aplicar el cupón.');
    requireReadable(cart);
    if (body.shoppingCartId && body.shoppingCartId !== cart.id)
      throw refusal(409, 'El carrito ya no es el mismo.');

    const [entry] = Object.values(cart.stores ?? {});
    const store = restaurants.byId(String(entry?.storeId ?? body.gift?.store.storeId));
    const market = findMarket(store?.vendor.id);
    const benefit =
      market && coupons.wallet(uid, market.vendorId).find(({ benefitId }) => benefitId === body.benefitId);
    // Without a market `benefit` is undefined too, so this also covers an unknown market.
    if (!store || !benefit) throw refusal(404, 'Este cupón no está en la billetera.');

    // The coupon's conditions are tested on a cart without its present benefits, so an earlier
    // coupon can't sway the result.
    const bare = (cart.benefits ?? []).reduce((rest, { benefitId }) => removeBenefit(rest, benefitId), cart);
    const alert = findBenefitAlert(benefit, bare, market, new Date());
    if (alert) throw refusal(409, alert.message ?? alert.type);

    const isDelivery = cart.channelId === deliveryChannel;
    const place = { lat: cart.latitude, lng: cart.longitude };
    // `readGift` runs while the arguments are built, so a gift that is refused leaves the stored
    // cart untouched.
    write(
      path,
      applyBenefit(cart, benefit, {
        shippingCost: isDelivery ? restaurants.shippingCost(store.storeId, place) : null,
        gift: readGift(benefit, store, body),
        now: new Date().toISOString(),
      }),
    );
    return {};
  });

  http.post<{ Body: RemoveBenefitRequest }>(serverPaths.removeBenefit, async (request) => {
    const { uid } = await tokens.requireCaller(request);
    const path = locate(uid, request.body);
    const cart = documents.read<Cart>(path);
    if (!cart) return {};
    requireReadable(cart);
    write(path, removeBenefit(cart, request.body.benefitId));
    return {};
  });
}
