import { useRoute } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import { Fragment } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { navigationRef } from './navigationRef';
import { Navigator } from './Navigator';
import { rootScreens } from './rootScreens';
import { type Routes, type ScreenName, type Screens } from './routes';

const names: string[] = [
  ...Object.keys(rootScreens),
  'Home',
  'CategoriesHome',
  'CouponsCategoryList',
  'ShoppingCart',
];
const Screen = () => <Text>{useRoute().name}</Text>;
const everyScreen = Object.fromEntries(names.map((name) => [name, Screen])) as object as Screens;
const nothing = () => null;

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

interface Pieces {
  screens?: Partial<Screens>;
  /** Draws nothing, and runs what the app runs beside its screens. */
  Listener?: () => null;
  /** What the back end is known to hold: `phone.getCache()` where a sandbox answers. */
  cache?: QueryClient;
}

/** The whole frame of the app, with screens that say only their names. */
export function openApp({ screens, Listener = () => null, cache = new QueryClient() }: Pieces = {}) {
  return render(
    <QueryClientProvider client={cache}>
      <SafeAreaProvider initialMetrics={initialMetrics}>
        <Listener />
        <Navigator
          screens={{ ...everyScreen, ...screens }}
          LoginModalProvider={Fragment}
          MoveShoppingCartModal={nothing}
          TermsAndConditionsModal={nothing}
          OrderRatingOffer={nothing}
        />
      </SafeAreaProvider>
    </QueryClientProvider>,
  );
}

export const go = <Name extends ScreenName>(name: Name, params?: Routes[Name]) =>
  act(() => (navigationRef.navigate as (name: string, params?: object) => void)(name, params));

interface State {
  index?: number;
  routes: { name: string; state?: State }[];
}

/** The names of the open screens, from the tabs up to the one in front: "TabNavigator > ProductDetail". */
export function getOpenScreens(): string {
  const read = ({ routes, index = 0 }: State): string[] => {
    const inside = routes[index]?.state;
    return inside ? read(inside) : routes.map(({ name }) => name);
  };
  return read(navigationRef.getRootState() as State).join(' > ');
}
