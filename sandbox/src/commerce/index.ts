import { type Sandbox } from '../server';
import { addCatalogue } from './catalogue';
import { addCoupons } from './coupons';
import { addStores } from './stores';

export { Menu } from './catalogue';
export { Coupons } from './coupons';
export { type Point, Restaurants } from './stores';

/** What the brand sells, where, and for how much. */
export function addCommerce(sandbox: Sandbox): void {
  addStores(sandbox);
  addCatalogue(sandbox);
  addCoupons(sandbox);
}
