import { type Sandbox } from '../../server';
import { addCatalogueControl } from './control';
import { addCatalogueRoutes } from './routes';

export { Menu } from './menu';

/** The menu, its pictures and what goes with what. */
export function addCatalogue(sandbox: Sandbox): void {
  addCatalogueRoutes(sandbox);
  addCatalogueControl(sandbox);
}
