import { type Sandbox } from '../../server';
import { addOrderControl } from './control';
import { addNotices } from './notices';
import { addPast } from './past';
import { addRatings } from './ratings';
import { addOrderRoutes } from './routes';
import { addTrackingPage } from './trackingPage';

export { Orders } from './Orders';

/** Orders from the cart to the door, and what customers thought of them. */
export function addOrders(sandbox: Sandbox): void {
  addOrderRoutes(sandbox);
  addRatings(sandbox);
  addNotices(sandbox);
  addTrackingPage(sandbox);
  addOrderControl(sandbox);
  addPast(sandbox);
}
