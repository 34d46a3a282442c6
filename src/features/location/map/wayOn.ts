import { type RootRoutes } from '@/navigation/routes';

type Params = NonNullable<RootRoutes['ChooseLocationMap']>;
type Customer = Pick<Params, 'comingFrom' | 'method'> & { isRegistered: boolean };

/**
 * What a confirmed point is for: the address form, or to be served there at once. Then the customer returns to
 * the screen before the map, or, having nothing to save there, to the one before that.
 */
export type WayOn = 'address form' | 'one screen back' | 'two screens back';

export function getWayOn({ isRegistered, comingFrom, method }: Customer): WayOn {
  if (!isRegistered && comingFrom !== 'Checkout') return 'two screens back';
  return method || comingFrom === 'Checkout' || comingFrom === 'Home' ? 'address form' : 'one screen back';
}

/** Whoever is only looking at the menu may leave the details of an address for later. */
export const canOmitDetails = (comingFrom: Params['comingFrom']): boolean =>
  comingFrom === 'Home' || comingFrom === 'CategoriesHome' || comingFrom === 'ProductsHome';
