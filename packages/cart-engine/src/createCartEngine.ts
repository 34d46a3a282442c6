import { type ConfiguredProduct } from '@crunvo/products';
import {
  type BenefitsWallet,
  type Cart,
  type CartProduct,
  type IsoDate,
  type NumericText,
  type ShippingCost,
  type Store,
} from '@crunvo/records';

import { buildCart, type NewCart, settleCart } from './cartRecord';
import { addLine, type LineOptions, removeLine, replaceLine, subtractFromLine } from './lines';
import { type CartLocator, defaultCartName, getCartPath, getWalletPath } from './locator';
import {
  type ApplyBenefitRequest,
  type CartRequest,
  type RedeemCouponReply,
  type RedeemCouponRequest,
  type RemoveBenefitRequest,
  serverPaths,
  type ValidateCartReply,
  type ValidateCartRequest,
} from './serverContract';

/** The live documents in which carts and wallets stand. */
export interface CartDocuments {
  /** Tells at once and on every change. Gives the function that ends it. */
  followDocument: <T>(path: string, listener: (data: T | undefined) => void) => () => void;
  readDocument: <T>(path: string) => Promise<T | undefined>;
  /** Runs `change` again when somebody else wrote in between. */
  changeDocument: <T extends object>(
    path: string,
    change: (current: T | undefined) => Promise<T>,
  ) => Promise<unknown>;
  deleteDocument: (path: string) => Promise<void>;
}

export interface CartEngineOptions {
  documents: CartDocuments;
  /** Posts to the back end, with headers that say anew who asks; `headers` may add to them. */
  request: <Reply>(url: string, body: object, headers?: Headers) => Promise<Reply>;
  now?: () => Date;
}

/** Why a call failed. `code` is the status with which the back end refused, `text` what it said to the customer. */
export class CartEngineError extends Error {
  constructor(
    message: string,
    readonly code?: number,
    readonly text?: string,
  ) {
    super(message);
  }
}

export type ServerLocator = CartLocator & { apiURL: string };

type ProductConfig = CartLocator & { amount?: number; store: Store };

type BenefitParams = ServerLocator & { benefitId: number; shippingCost?: ShippingCost | null };

export interface CartEngine {
  /** Tells the cart, or nothing, at once and on every change. Gives the function that ends it. */
  listenShoppingCart: (callback: (cart: Cart | undefined) => void, locator: CartLocator) => () => void;
  listenBenefitsWallet: (
    callback: (wallet: BenefitsWallet) => void,
    locator: ServerLocator & { vendorId: NumericText; platform?: string },
    headers?: Headers,
  ) => () => void;

  getShoppingCart: (locator: CartLocator) => Promise<Cart | undefined>;
  /** A cart that is already there stays as it is. */
  createShoppingCart: (locator: CartLocator, cart: NewCart) => Promise<void>;
  updateShoppingCart: (mutator: (cart: Cart) => Cart | Promise<Cart>, locator: CartLocator) => Promise<void>;
  deleteShoppingCart: (locator: CartLocator) => Promise<void>;

  addProduct: (product: ConfiguredProduct, options: CartLocator & LineOptions) => Promise<void>;
  /** `least`: how many stay in any case. Without it, the line goes with its last unit. */
  subtractProduct: (
    line: CartProduct,
    options: CartLocator & LineOptions & { least?: number },
  ) => Promise<void>;
  removeProduct: (line: CartProduct, options: CartLocator & { store: Store }) => Promise<void>;
  /** The product carries the `hash` of the line that it was edited from. */
  replaceProduct: (product: ConfiguredProduct, options: CartLocator & LineOptions) => Promise<void>;

  /** What stands in the way of an order. With a position, a cart that is fine there moves there. */
  validateShoppingCart: (
    params: ServerLocator & { latitude?: number; longitude?: number },
    headers?: Headers,
  ) => Promise<ValidateCartReply | undefined>;
  /**
   * `product` and `productConfig` are the gift of a "PRODUCT" benefit. The position is the cart's own, where
   * the back end reads it.
   */
  applyBenefit: (
    params: BenefitParams & {
      shoppingCartId?: NumericText;
      latitude?: number;
      longitude?: number;
      product?: ConfiguredProduct;
      productConfig?: ProductConfig;
    },
    headers?: Headers,
  ) => Promise<void>;
  /** The gift of a "PRODUCT" benefit goes too. */
  removeBenefit: (
    params: BenefitParams & { product?: CartProduct; productConfig?: ProductConfig },
  ) => Promise<void>;
  /** A header "channelId" names the service in which the code was found. */
  redeemCoupon: (
    params: ServerLocator & { vendorId?: NumericText },
    code: string,
    headers?: Headers,
  ) => Promise<RedeemCouponReply>;
}

const describeCart = ({ shoppingCartName, anonymous, accountId }: CartLocator): CartRequest => ({
  shoppingCartName: shoppingCartName ?? defaultCartName,
  anonymous,
  accountId,
});

export function createCartEngine({
  documents,
  request,
  now = () => new Date(),
}: CartEngineOptions): CartEngine {
  /** One transaction on the cart, so that two quick taps or two phones lose nothing. */
  const change = async (locator: CartLocator, rule: (cart: Cart, now: IsoDate) => Cart | Promise<Cart>) => {
    await documents.changeDocument<Cart>(getCartPath(locator), async (cart) => {
      if (!cart) throw new CartEngineError('There is no shopping cart');
      const time = now().toISOString();
      return settleCart(await rule(cart, time), time);
    });
  };

  return {
    listenShoppingCart: (callback, locator) => documents.followDocument(getCartPath(locator), callback),
    listenBenefitsWallet: (callback, locator) =>
      documents.followDocument<BenefitsWallet>(getWalletPath(locator), (wallet) =>
        callback(wallet ?? { benefits: [] }),
      ),

    getShoppingCart: (locator) => documents.readDocument(getCartPath(locator)),
    createShoppingCart: async (locator, cart) => {
      const path = getCartPath({ ...locator, shoppingCartName: cart.name ?? locator.shoppingCartName });
      await documents.changeDocument<Cart>(path, async (stored) => stored ?? buildCart(cart, now()));
    },
    updateShoppingCart: (mutator, locator) => change(locator, mutator),
    deleteShoppingCart: (locator) => documents.deleteDocument(getCartPath(locator)),

    addProduct: (product, options) => change(options, (cart, time) => addLine(cart, product, options, time)),
    subtractProduct: ({ hash }, options) =>
      change(options, (cart, time) => subtractFromLine(cart, hash, options.amount, time, options.least)),
    removeProduct: ({ hash }, options) => change(options, (cart) => removeLine(cart, hash)),
    replaceProduct: (product, options) =>
      change(options, (cart, time) => replaceLine(cart, product, options, time)),

    validateShoppingCart: ({ apiURL, latitude, longitude, ...locator }, headers) => {
      const body: ValidateCartRequest = { ...describeCart(locator), latitude, longitude };
      return request(`${apiURL}${serverPaths.validateCart}`, body, headers);
    },
    applyBenefit: async ({ apiURL, product, productConfig, ...params }, headers) => {
      const body: ApplyBenefitRequest = {
        ...describeCart(params),
        benefitId: params.benefitId,
        shippingCost: params.shippingCost ?? null,
        shoppingCartId: params.shoppingCartId,
        gift: product && productConfig && { product, store: productConfig.store },
      };
      await request(`${apiURL}${serverPaths.applyBenefit}`, body, headers);
    },
    removeBenefit: async ({ apiURL, benefitId, ...locator }) => {
      const body: RemoveBenefitRequest = { ...describeCart(locator), benefitId };
      await request(`${apiURL}${serverPaths.removeBenefit}`, body);
    },
    redeemCoupon: ({ apiURL, accountId, vendorId }, code, headers) => {
      const body: RedeemCouponRequest = { accountId, code, vendorId };
      return request(`${apiURL}${serverPaths.redeemCoupon}`, body, headers);
    },
  };
}
