import { act, waitFor } from '@testing-library/react-native';

import { PICK_UP } from '@/config/services';
import { go, openApp } from '@/navigation/app.fixture';
import { type MapRegion, type MapViewProps } from '@/platform/places/map';
import { setUpPhone } from '@/services/phone.fixture';
import * as stores from '@/services/stores/requests';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGeoStore } from '@/stores/useGeoStore';

import { ChooseStoreMapScreen } from './ChooseStoreMap';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');

/**
 * The prefix "mock" is needed: Jest lifts jest.mock above the imports and lets its factories use
 * only outside variables named so.
 */
const mockMap = { animateToRegion: jest.fn(), animateCamera: jest.fn() };
let mockProps: MapViewProps;
jest.mock('@/platform/places/map', () => ({
  pinSize: {},
  MapView: (props: MapViewProps) => {
    mockProps = props;
    // Built on each call, so every reading of the view gets a box of its own.
    const readView = async () => ({ zoom: 15, box: mockBox() });
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({ ...mockMap, readView }));
    return null;
  },
}));

const phone = setUpPhone();
/** Ecuador's capital with its suburbs, and each time a little more. */
let edge = 0;
/**
 * The northern edge moves by 0.01 degrees with each call, from 0.01 to 0.02 and on, so no two
 * searches ask for the same area.
 */
const mockBox = () => ({
  northEast: { latitude: (edge += 0.01), longitude: -78 },
  southWest: { latitude: -1, longitude: -79 },
});
const quito = { lat: -0.1807, lng: -78.4678 };

/** The map comes to rest so many kilometres north of where it began. */
const restAt = (region: MapRegion) => act(async () => mockProps.onRegionChangeComplete?.(region));
/**
 * One degree of latitude is about 111.2 kilometres, so 0.9 of them add roughly 0.0081 degrees.
 */
const northBy = (kilometres: number): MapRegion => ({
  latitude: quito.lat + kilometres / 111.2,
  longitude: quito.lng,
  latitudeDelta: 0.025,
  longitudeDelta: 0.025,
});

test('other restaurants are looked for where the customer moves the map, not where the app does', async () => {
  await phone.enterAnonymously();
  useAppParametersStore.setState({ appParametersIds: { vendorId: '1' } as never });
  useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
  useGeoStore.getState().setSelectedLocation(quito);
  // The spy counts the calls and still lets them through, so the pins come from the answer to a
  // real request function.
  const search = jest.spyOn(stores, 'fetchStoresInBoundaries');
  openApp({ screens: { ChooseStoreMap: ChooseStoreMapScreen }, cache: phone.getCache() });
  go('ChooseStoreMap');
  await act(async () => mockProps.onLoaded?.());
  await waitFor(() => expect(mockProps.pins?.length).toBeGreaterThan(5));
  expect(search).toHaveBeenCalledTimes(1);

  const quitumbe = mockProps.pins!.find(({ name }) => name === 'Crunvo Quitumbe')!;
  act(() => mockProps.onPressPin?.(quitumbe.id));
  // The region that the app asked for is played back as the place where the map stops, as if the
  // animation had run.
  const [destination] = mockMap.animateToRegion.mock.lastCall;
  expect(destination).toMatchObject({ latitude: quitumbe.latitude });
  await restAt(destination);
  // Whatever stands there already isn't reported, and the customer's next move counts.
  act(() => mockProps.onPressPin?.(quitumbe.id));
  // The two stops lie on both sides of the limit: 0.9 kilometres from the start leaves the count
  // at 1, and 1.1 raises it to 2.
  await restAt(northBy(0.9));
  expect(search).toHaveBeenCalledTimes(1);
  await restAt(northBy(1.1));
  await waitFor(() => expect(search).toHaveBeenCalledTimes(2));
});
