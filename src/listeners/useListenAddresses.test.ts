/*
 * Checks which place the app serves as addresses are deleted and as the customer switches between
 * delivery and pick-up. startApp runs the address and location listeners together and records each
 * place shown, so a test can tell a single move from a detour. The address and location stores
 * outlive a test and are therefore reset before each one.
 */
import { type Catalogue } from '@crunvo/records';
import { act, waitFor } from '@testing-library/react-native';

import { DELIVERY, PICK_UP } from '@/config/services';
import { useDeleteShippingAddress } from '@/services/addresses/hooks';
import { liveAt } from '@/services/addresses/liveAt.fixture';
import { postShippingAddress } from '@/services/addresses/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { useListenAddresses } from './useListenAddresses';
import { getLocationOfAddress, useListenGeo } from './useListenGeo';

jest.mock('@/analytics');

const phone = setUpPhone();

const save = (mainStreet: string) => postShippingAddress(liveAt(mainStreet));

/** The app's start, which notes each place that deliveries go to. */
const startApp = () =>
  phone.show(
    () => {
      useListenAddresses();
      useListenGeo();
      return { remove: useDeleteShippingAddress(), place: useGeoStore((state) => state.selectedLocation) };
    },
    ({ place }) => place?.place,
  );

beforeEach(() => {
  useShippingAddressStore.getState().reset();
  useGeoStore.getState().reset();
});

test.each([
  ['moves once, to the next default', undefined, ['Oficina']],
  ['stays when the back end refuses', { kind: 'status', status: 500, method: 'DELETE' }, []],
])('whoever deletes the address that is served %s', async (_name, fault, places) => {
  await phone.signUp('ana@example.com');
  const { id } = await save('Casa');
  await save('Oficina');
  const app = startApp();
  // The first address saved is the one served, although "Oficina" was added after it.
  await app.waitFor('Casa');
  // Forgets the places shown so far, leaving only the moves that the deletion causes.
  app.shown.length = 0;

  // With these answers held back, a place shown only in passing would have time to enter the list.
  await phone.demandFault({ kind: 'slow', milliseconds: 100, path: '/api/z-ave/*' });
  if (fault) await phone.demandFault(fault);
  // In the second case the deletion is refused; the rejection is swallowed because the places are
  // what counts.
  await act(() =>
    app
      .hooks()
      .remove.mutateAsync(id)
      .catch(() => {}),
  );
  // The refused case expects an empty list, which is true at once, so the check has to wait until
  // nothing is under way.
  await phone.waitForQuiet();
  await waitFor(() => expect(app.shown).toEqual(places));
});

test('somebody without an account has their address again after a pick-up, unless they choose another place', async () => {
  await phone.enterAnonymously();
  const typed = { ...liveAt('Casa'), id: 1, anonymous: true };
  // The same address is both the selected one and the one remembered for a customer without an
  // account.
  useShippingAddressStore.setState({ selectedShippingAddress: typed, anonymousShippingAddress: typed });
  useGeoStore.getState().setPointOnMap(getLocationOfAddress(typed));
  const { waitFor: waitForPlace } = startApp();
  const getSelected = () => useShippingAddressStore.getState().selectedShippingAddress;
  const choose = ({ catalogueId }: Catalogue) =>
    act(() => useCataloguesStore.getState().setSelectedCatalogueId(catalogueId));

  await waitForPlace('Casa');
  choose(PICK_UP);
  expect(getSelected()).toBeUndefined();
  choose(DELIVERY);
  // Compared by identity: the remembered object itself comes back.
  expect(getSelected()).toBe(typed);

  choose(PICK_UP);
  // A place chosen during the pick-up outranks the remembered address, so going back to delivery
  // selects none.
  act(() => useGeoStore.getState().setPointOnMap({ lat: -0.2, lng: -78.5, place: 'Oficina' }));
  choose(DELIVERY);
  await waitForPlace('Oficina');
  expect(getSelected()).toBeUndefined();
});
