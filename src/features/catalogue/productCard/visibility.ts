import { type BaseProduct } from '@crunvo/records';

/**
 * The products that a customer may see. What is sold out goes while the restaurant is open; a closed one shows all that
 * it cooks.
 */
export const getVisibleProducts = (products: BaseProduct[], isStoreOpen = false): BaseProduct[] =>
  products.filter(({ attributes, available }) => attributes?.showInMenu && (available || !isStoreOpen));
