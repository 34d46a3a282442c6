/*
 * Follows a change of service through the catalogue, cart, identity and workflow stores. The cart
 * deletion is a mock whose outcome a test can choose, and the reports write to `happened`, so
 * their order can be compared. Before each test the catalogue is back at its default, the customer
 * 'ana' has an account and there is a cart without a channel.
 */
import { type Cart } from '@crunvo/records';

import { PICKUP_IN_PLACE } from '@/config/services';
import { notify } from '@/utils/notify';

import { useAuthStore } from './useAuthStore';
import { useCataloguesStore } from './useCataloguesStore';
import { useGlobalStore } from './useGlobalStore';
import { useShoppingCartStore } from './useShoppingCartStore';

jest.mock('@/utils/notify', () => ({ notify: jest.fn() }));

const happened: unknown[] = [];
const record =
  (name: string) =>
  (...args: unknown[]) =>
    void happened.push([name, ...args]);
const actions = {
  deleteShoppingCart: jest.fn(),
  logHomePageBannerCTAUtility: record('banner'),
  logSelectWorkflowUtility: record('workflow'),
  logBrazeSelectedWorkflowUtility: record('braze'),
};
const selected = () => useCataloguesStore.getState().selectedCatalogue.name;

beforeEach(() => {
  happened.length = 0;
  // This forgets the calls but not a return value set earlier, so a test that expects a deletion
  // sets its own.
  jest.clearAllMocks();
  useCataloguesStore.getState().reset();
  useAuthStore.setState({ uid: 'ana', isAnonymous: false });
  // Without a `channelId` the cart matches no service id, so changing to another id deletes it.
  useShoppingCartStore.setState({ shoppingCart: {} as Cart });
});

test('the new service shows only after the cart of the old one is gone', async () => {
  // The promise stays open until the test calls this, which makes the moment between the request
  // and its answer observable.
  let confirmDeletion = () => {};
  actions.deleteShoppingCart.mockReturnValue(new Promise<void>((resolve) => (confirmDeletion = resolve)));
  const done = useCataloguesStore.getState().updateCatalogueHandler('3', actions, record('open menu'));
  await Promise.resolve();
  // While the deletion is pending, the old service is still selected and nothing has been
  // reported.
  expect([selected(), happened]).toEqual(['DELIVERY', []]);
  expect(actions.deleteShoppingCart).toHaveBeenCalledWith({
    anonymous: false,
    accountId: 1,
    customerId: 'ana',
  });

  confirmDeletion();
  await done;
  expect(selected()).toBe('PICKUP_TO_GO');
  expect(useGlobalStore.getState().selectedWorkflow).toBe('Pickup');
  // The id '3' is reported as the number 3, and the callback comes last, when both stores already
  // hold the new service.
  expect(happened).toEqual([
    ['banner', 3, 'Pickup'],
    ['workflow', 3, 'Pickup', 'Pickup'],
    ['braze', 3, 'Pickup'],
    ['open menu'],
  ]);
});

test('a cart that can not be deleted does not keep the customer from the new service', async () => {
  actions.deleteShoppingCart.mockRejectedValue(new Error('offline'));
  await useCataloguesStore.getState().updateCatalogueHandler('3', actions);
  expect(selected()).toBe('PICKUP_TO_GO');
  expect(notify).toHaveBeenCalledWith(new Error('offline'), 'updateCatalogueHandler', 'Catalogue Store');
});

test('a cart that another window has filled for the new service stays', async () => {
  // The handler compares ids as text: channel 3 becomes '3', which equals the chosen id, so the
  // cart stays although DELIVERY is still selected.
  useShoppingCartStore.setState({ shoppingCart: { channelId: 3 } as Cart });
  await useCataloguesStore.getState().updateCatalogueHandler('3', actions);
  expect(actions.deleteShoppingCart).not.toHaveBeenCalled();
  expect(selected()).toBe('PICKUP_TO_GO');
});

test('both pick-up services share one cart', async () => {
  // The cart names no channel, so it is kept because this service already has the id '3'. Looking
  // that id up then selects PICKUP_TO_GO.
  useCataloguesStore.getState().setSelectedCatalogue(PICKUP_IN_PLACE);
  await useCataloguesStore.getState().updateCatalogueHandler('3', actions);
  expect(actions.deleteShoppingCart).not.toHaveBeenCalled();
  // Three entries are the three reports; no callback was passed.
  expect([selected(), happened.length]).toEqual(['PICKUP_TO_GO', 3]);
});

test('a service that does not exist is reported and not selected', () => {
  // The lookup fails before anything is written, so the former selection stands and the error goes
  // to `notify`.
  useCataloguesStore.getState().setSelectedCatalogueId('2');
  expect(selected()).toBe('DELIVERY');
  expect(notify).toHaveBeenCalledTimes(1);
});
