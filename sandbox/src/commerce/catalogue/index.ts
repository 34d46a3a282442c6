import { type Sandbox } from '../../server';
import { addCatalogueControl } from './control';
import { addDishPictures } from './pictures/routes';
import { addCatalogueRoutes } from './routes';

export { Menu } from './menu';

/** The menu, its pictures and what goes with what. */
export function addCatalogue(sandbox: Sandbox): void {
  addCatalogueRoutes(sandbox);
  addDishPictures(sandbox);
  addCatalogueControl(sandbox);
}
