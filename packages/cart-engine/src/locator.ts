/** Whose cart is meant, and which of theirs. */
export interface CartLocator {
  /** None means the customer's "default" cart. */
  shoppingCartName?: string;
  anonymous: boolean;
  accountId: number;
  /** The uid of the identity service. */
  customerId: string;
}

export const defaultCartName = 'default';

/** Where a customer's carts stand among the live documents. */
export const getCartsPath = ({ anonymous, accountId, customerId }: CartLocator): string =>
  `${anonymous ? 'anonymousShoppingCartByUser' : 'shoppingCartByUser'}/${customerId}/${accountId}`;

export const getCartPath = (locator: CartLocator): string =>
  `${getCartsPath(locator)}/${locator.shoppingCartName ?? defaultCartName}`;

export interface WalletLocator {
  accountId: number;
  customerId: string;
  vendorId: string;
}

/** Where a customer's benefits stand, one wallet for each country's vendor. Only the back end writes there. */
export const getWalletPath = ({ accountId, customerId, vendorId }: WalletLocator): string =>
  `benefitsWalletByUser/${customerId}/${accountId}/${vendorId}`;
