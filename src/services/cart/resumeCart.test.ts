/*
 * Checks which service and restaurant are selected after a cart has been taken up. The table goes
 * through `resumeCart` with a cart from before, and the last test plays two windows that share one
 * cart, with `followCart` for what comes in and `adoptCart` for what is chosen here. Both work on
 * the real stores, which are reset before each case, with pick-up offered again.
 */
import { type Cart, type Store } from '@crunvo/records';

import { appParametersIdsByCountry } from '@/config/countries';
import { PICK_UP, PICKUP_IN_PLACE } from '@/config/services';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { adoptCart } from './ownCart';
import { followCart, resumeCart } from './resumeCart';

const build = (storeId: number) => ({ storeId, vendor: { id: '1' } }) as Store;

/**
 * Without arguments this is a filled pick-up cart at restaurant 7 that names no allocation, for
 * which `resumeCart` falls back to `PICK_UP`.
 */
const fill = (allocation?: Cart['allocation'], channelId = 3, products: object = { line: {} }, storeId = 7) =>
  ({
    id: 'cart',
    channelId,
    allocation,
    stores: { [storeId]: { ...build(storeId), products, alerts: [] } },
  }) as unknown as Cart;

/**
 * Taken once, so the values in these two snapshots grow old; only their actions are used.
 */
const catalogues = useCataloguesStore.getState();
const stores = useStoresStore.getState();
const offer = (active: boolean) =>
  useAppParametersStore.setState({ appParameters: { servicesAvailability: { pickup: { active } } } });
/**
 * The restaurants built above belong to vendor 1. After a move to CO that is no longer the
 * selected vendor, so the cart's restaurant isn't found.
 */
const moveTo = (code: 'EC' | 'CO') =>
  useAppParametersStore.setState({ appParametersIds: appParametersIdsByCountry[code] });

/** The service, and the restaurant as far as it is a choice. */
const selected = () => {
  // Gives false for a restaurant that nobody has chosen, even if the store holds one.
  const { selectedStore, storeChoice = false } = useStoresStore.getState();
  return [useCataloguesStore.getState().selectedCatalogue.name, storeChoice && selectedStore?.storeId];
};

beforeEach(() => {
  catalogues.reset();
  stores.reset();
  useShoppingCartStore.getState().reset();
  offer(true);
  moveTo('EC');
});

const nothing = () => {};
test.each([
  ['to take away', fill(), nothing, PICK_UP.name, 7],
  ['to eat in the restaurant', fill('PICKUP_IN_PLACE'), nothing, PICKUP_IN_PLACE.name, 7],
  ['that is a delivery', fill('DELIVERY', 1), nothing, 'DELIVERY', false],
  ['without products', fill('PICKUP_TO_GO', 3, {}), nothing, 'DELIVERY', false],
  ['where nobody can pick up any more', fill(), () => offer(false), 'DELIVERY', false],
  ['from another country', fill(), () => moveTo('CO'), 'DELIVERY', false],
  [
    'of somebody who wants a delivery by now',
    fill(),
    () => catalogues.setSelectedCatalogueId('1'),
    'DELIVERY',
    false,
  ],
  [
    'of somebody who picks up already',
    fill('PICKUP_IN_PLACE'),
    () => catalogues.setSelectedCatalogueId('3'),
    PICK_UP.name,
    7,
  ],
  [
    'of somebody who has chosen a restaurant',
    fill(),
    () => stores.setSelectedStore(build(8)),
    PICK_UP.name,
    8,
  ],
] as const)('a cart %s', (_name, cart, prepare, service, storeId) => {
  prepare();
  resumeCart(cart);
  expect(selected()).toEqual([service, storeId]);
});

test('of two windows, the later choice counts in both', () => {
  // The cart is stored before it is followed, because `adoptCart` looks at the stored one when the
  // customer chooses next.
  const tell = (...cart: Parameters<typeof fill>) => {
    useShoppingCartStore.getState().setShoppingCart(fill(...cart));
    followCart(fill(...cart));
    return selected();
  };
  const line = { line: {} };
  const choose = (storeId: number) => {
    stores.setSelectedStore(build(storeId));
    adoptCart();
  };
  catalogues.setSelectedCatalogueId('3');
  choose(8);
  // This cart is already where the window points, so no choice is left pending. The next one, at
  // 7, therefore takes the window along.
  expect(tell('PICKUP_TO_GO', 3, line, 8)).toEqual([PICK_UP.name, 8]);
  expect(tell('PICKUP_IN_PLACE', 3, line, 7)).toEqual([PICKUP_IN_PLACE.name, 7]);

  // Until the cart is there, it tells nothing new.
  choose(8);
  // The cart is still elsewhere, so this window claims it by its id. A cart at 8 then only echoes
  // the earlier choice and 9 stays. Once a cart at 9 arrives, the claim ends, and the next cart at
  // 8 counts as another window's choice.
  choose(9);
  expect(tell('PICKUP_IN_PLACE', 3, line, 8)).toEqual([PICKUP_IN_PLACE.name, 9]);
  expect(tell('PICKUP_IN_PLACE', 3, line, 9)).toEqual([PICKUP_IN_PLACE.name, 9]);
  expect(tell('PICKUP_IN_PLACE', 3, line, 8)).toEqual([PICKUP_IN_PLACE.name, 8]);
  expect(tell('DELIVERY', 1)[0]).toBe('DELIVERY');
});
