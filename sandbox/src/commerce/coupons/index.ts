import { type Sandbox } from '../../server';
import { addTill } from './control';
import { addCouponPictures } from './pictures';
import { addCouponRoutes } from './routes';

export { Coupons } from './Coupons';

/** Coupons for the restaurants and for the app, and what customers have in their wallets. */
export function addCoupons(sandbox: Sandbox): void {
  addCouponRoutes(sandbox);
  addCouponPictures(sandbox);
  addTill(sandbox);
}
