import { type Cart, type Store } from '@crunvo/records';

import { appParametersIdsByCountry } from '@/config/countries';
import { PICK_UP, PICKUP_IN_PLACE } from '@/config/services';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { resumeCart } from './resumeCart';

const build = (storeId: number) => ({ storeId, vendor: { id: '1' } }) as Store;

const fill = (allocation?: Cart['allocation'], channelId = 3, products: object = { line: {} }) =>
  ({ channelId, allocation, stores: { 7: { ...build(7), products, alerts: [] } } }) as unknown as Cart;

const catalogues = useCataloguesStore.getState();
const stores = useStoresStore.getState();
const offer = (active: boolean) =>
  useAppParametersStore.setState({ appParameters: { servicesAvailability: { pickup: { active } } } });
const moveTo = (code: 'EC' | 'CO') =>
  useAppParametersStore.setState({ appParametersIds: appParametersIdsByCountry[code] });

/** The service, and the restaurant as far as it is a choice. */
const selected = () => {
  const { selectedStore, storeChoice = false } = useStoresStore.getState();
  return [useCataloguesStore.getState().selectedCatalogue.name, storeChoice && selectedStore?.storeId];
};

beforeEach(() => {
  catalogues.reset();
  stores.reset();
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

test('whoever has chosen no service here follows their other window back to a delivery', () => {
  resumeCart(fill());
  resumeCart(fill('DELIVERY', 1));
  expect(selected()[0]).toBe('DELIVERY');
});
