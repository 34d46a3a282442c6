import { type Sandbox } from '../../server';
import { addStoreControl } from './control';
import { addStoreRoutes } from './routes';

export { type Point } from './geography';
export { Restaurants } from './restaurants';

/** Restaurants, where they deliver and what it costs. */
export function addStores(sandbox: Sandbox): void {
  addStoreRoutes(sandbox);
  addStoreControl(sandbox);
}
