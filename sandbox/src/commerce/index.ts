/*
 * Puts the whole shop together on one shared sandbox by running the set-up function of each part
 * in turn, and passes on the parts' classes and the `Point` type, so that other code can import
 * them from here.
 */
import { type Sandbox } from '../server';
import { addCartRoutes } from './carts/routes';
import { addCatalogue } from './catalogue';
import { addCoupons } from './coupons';
import { addOrders } from './orders';
import { addPayments } from './payments';
import { addStores } from './stores';

export { Menu } from './catalogue';
export { Coupons } from './coupons';
export { Orders } from './orders';
export { ChargeBook, PaymentMethods, SavedCards } from './payments';
export { type Point, Restaurants } from './stores';

/** What the brand sells, where and for how much, and who has ordered it. */
export function addCommerce(sandbox: Sandbox): void {
  addStores(sandbox);
  addCatalogue(sandbox);
  addCoupons(sandbox);
  addCartRoutes(sandbox);
  addPayments(sandbox);
  addOrders(sandbox);
}
