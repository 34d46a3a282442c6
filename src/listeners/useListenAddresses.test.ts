import { act, waitFor } from '@testing-library/react-native';

import { ECUADOR } from '@/config/countries';
import { useDeleteShippingAddress } from '@/services/addresses/hooks';
import { postShippingAddress } from '@/services/addresses/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { useListenAddresses } from './useListenAddresses';
import { useListenGeo } from './useListenGeo';

jest.mock('@/analytics');

const phone = setUpPhone();

const save = (mainStreet: string) =>
  postShippingAddress({
    mainStreet,
    nickname: mainStreet,
    default: false,
    number: '',
    secondaryStreet: '',
    reference: '',
    lat: -0.18,
    lng: -78.48,
    country: ECUADOR,
    numberContactAddress: '0991234567',
  });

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
  await app.waitFor('Casa');
  app.shown.length = 0;

  await phone.demandFault({ kind: 'slow', milliseconds: 100, path: '/api/z-ave/*' });
  if (fault) await phone.demandFault(fault);
  await act(() =>
    app
      .hooks()
      .remove.mutateAsync(id)
      .catch(() => {}),
  );
  await phone.waitForQuiet();
  await waitFor(() => expect(app.shown).toEqual(places));
});
