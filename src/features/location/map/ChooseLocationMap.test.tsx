/*
 * Runs the real screen, hooks and stores against a mocked map, geocoder, coverage request and
 * navigation. The mocked MapView draws nothing but keeps its props in mockMap, through which a
 * test plays the part of the map: restAt reports a centre, and the buttons are pressed as a
 * customer would. The results are read from the screen, the stores and the navigation mock. The
 * stores outlive a test, so beforeEach puts them back to a customer in Ecuador.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import Toast from 'react-native-toast-message';

import { CHILE, ECUADOR } from '@/config/countries';
import { t } from '@/i18n';
import * as places from '@/platform/places';
import { type FoundAddress } from '@/platform/places';
import { type MapViewProps } from '@/platform/places/map';
import * as geo from '@/services/geo/requests';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { ChooseLocationMap } from './ChooseLocationMap';
import { getWayOn } from './wayOn';

const mockNavigation = {
  setOptions: jest.fn(),
  // Confirming and locating both drop their answer when the screen has lost focus, so it has to
  // stay focused here.
  isFocused: () => true,
  navigate: jest.fn(),
  goBack: jest.fn(),
  dispatch: jest.fn(),
  // No AddressList lies three from the end, so closing the map pops two screens.
  getState: () => ({ routes: [] }),
};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({}),
}));
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@/platform/places');
jest.mock('@/services/geo/requests');

const mockAnimate = jest.fn();
/**
 * Replaced at every render. Read it at the moment of the call: a handler kept from earlier would
 * still see the state of its own render.
 */
let mockMap: MapViewProps;
jest.mock('@/platform/places/map', () => ({
  pinSize: {},
  MapView: (props: MapViewProps) => {
    mockMap = props;
    // Jest hoists this factory above the imports, so React is required inside it. The ref gets
    // only animateToRegion, the one method the screen calls.
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({ animateToRegion: mockAnimate }));
    return null;
  },
}));

/** Answers are given by hand, in any order. */
function answerLater<Answer>(request: jest.MockInstance<Promise<Answer>, never>) {
  // Each request adds its resolver, so the index is the order of asking, and a negative one counts
  // from the latest. An index without a request does nothing, and the test fails only at its
  // expectations.
  const answers: ((answer: Answer) => void)[] = [];
  request.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  return (index: number, answer: Answer) => act(async () => answers.at(index)?.(answer));
}

/**
 * Each call makes a new region object. That matters, since usePlaceAtCentre tells centres apart by
 * identity and not by their coordinates.
 */
const restAt = (latitude: number) =>
  act(async () =>
    mockMap.onRegionChangeComplete?.({
      latitude,
      longitude: -78.48,
      latitudeDelta: 0.02,
      longitudeDelta: 0.02,
    }),
  );
const street = (streetName: string): FoundAddress[] => [{ countryCode: 'EC', streetName }];
const press = (text: Parameters<typeof t>[0]) =>
  userEvent.press(screen.getByRole('button', { name: t(text) }));
const covered = { country: { id: 1 }, city: { id: 1 }, zone: { id: 1 }, area: { id: 1 }, store: { id: 1 } };

beforeEach(() => {
  // This forgets the calls but keeps the implementations, such as those from answerLater. The
  // mockResolvedValue lines below put the usual answers back.
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
  // Without a vendor, checkOutOfCoverage returns before it asks anything.
  useAppParametersStore.setState({ appParametersIds: { vendorId: '1' } as never });
  useAuthStore.setState({ isAnonymous: true });
  useGeoStore.getState().reset();
  useGlobalStore.setState({ messageError: undefined });
  jest.mocked(places.getPermission).mockResolvedValue({ granted: true } as never);
  jest.mocked(places.getPosition).mockResolvedValue({ lat: -0.1, lng: -78.4 });
  jest.mocked(places.reverseGeocode).mockResolvedValue(street('Amazonas'));
  jest.mocked(geo.fetchLocationSectorInfo).mockResolvedValue(covered as never);
});

// Checkout leads to the form even without an account, while a method does so only with one:
// compare the second row with the fourth.
test.each([
  [false, undefined, undefined, 'two screens back'],
  [false, 'Home', 'POST', 'two screens back'],
  [false, 'Checkout', undefined, 'address form'],
  [true, 'CategoriesHome', 'PUT', 'address form'],
  [true, 'Home', undefined, 'address form'],
  [true, 'Checkout', undefined, 'address form'],
  [true, 'CategoriesHome', undefined, 'one screen back'],
  [true, undefined, undefined, 'one screen back'],
] as const)(
  'with an account %s, coming from %s to %s an address: %s',
  (isRegistered, comingFrom, method, way) => {
    expect(getWayOn({ isRegistered, comingFrom, method })).toBe(way);
  },
);

test('what is shown belongs to the centre on which the map rests, in whatever order the answers come', async () => {
  const answerStreet = answerLater(jest.mocked(places.reverseGeocode) as never);
  // Coverage is also asked for the start, before any rest, but the street is not. That makes three
  // coverage requests against two for streets, so the former are counted from the end.
  const answerCoverage = answerLater(jest.mocked(geo.fetchLocationSectorInfo) as never);
  render(<ChooseLocationMap />);
  await restAt(-0.1);
  await restAt(-0.2);
  await answerStreet(1, street('Shyris') as never);
  await answerCoverage(-1, covered as never);
  await answerStreet(0, street('Amazonas') as never);
  await answerCoverage(-2, {} as never);
  // The search bar and the message bar both show the text.
  expect(screen.getAllByText('Shyris ')).toHaveLength(2);
  expect(screen.getByRole('button', { name: t('chooseLocationMap.confirmLocation') })).toBeEnabled();
});

test('nobody orders to where the map was before it began to move, nor to a place without a name', async () => {
  render(<ChooseLocationMap />);
  // Only the start of a move is reported, so the button stays disabled and the press has no
  // effect.
  act(() => mockMap.onRegionChangeStart?.());
  await press('chooseLocationMap.confirmLocation');
  expect(useGeoStore.getState().selectedLocation).toBeUndefined();

  // The lookup of the resting map never ends, so the point has no text when it is confirmed. The
  // confirmation asks again and gets the usual answer.
  jest.mocked(places.reverseGeocode).mockReturnValueOnce(new Promise(() => {}));
  await restAt(-0.2);
  await press('chooseLocationMap.confirmLocation');
  expect(useGeoStore.getState().selectedLocation).toMatchObject({ lat: -0.2, place: 'Amazonas ' });
});

test('a position in another country leaves the map where it is', async () => {
  // The position found still lies in Ecuador, as the geocoder answers EC.
  useCountriesStore.getState().setSelectedCountry(CHILE);
  render(<ChooseLocationMap />);
  await press('chooseLocationMap.useMyLocation');
  await waitFor(() =>
    expect(useGlobalStore.getState().messageError?.errorMessage.description).toBe(
      t('errors.countryErrorInfo'),
    ),
  );
  expect(mockAnimate).not.toHaveBeenCalled();
});

test('a place that could not be named is looked up again, and never called by that failure', async () => {
  render(<ChooseLocationMap />);
  // Set after the render and used up by the next rest, so the lookup of the confirmation succeeds.
  jest.mocked(places.reverseGeocode).mockRejectedValueOnce(new Error('offline'));
  await restAt(-0.1);
  expect(screen.getAllByText(t('errors.impreciseLocation'))).toHaveLength(2);
  await press('chooseLocationMap.confirmLocation');
  expect(useGeoStore.getState().selectedLocation).toMatchObject({ place: 'Amazonas ' });
});

test('a point without an address is served nowhere, and can be confirmed again', async () => {
  const show = jest.spyOn(Toast, 'show').mockImplementation();
  render(<ChooseLocationMap />);
  await restAt(-0.1);
  // The centre has its name by now, yet the confirmation looks the point up once more, and this is
  // the lookup that fails.
  jest.mocked(places.reverseGeocode).mockRejectedValueOnce(new Error('offline'));
  await press('chooseLocationMap.confirmLocation');
  expect(show).toHaveBeenCalledWith({ type: 'error', text1: t('errors.geo') });
  expect(useGeoStore.getState().selectedLocation).toBeUndefined();
  expect(mockNavigation.dispatch).not.toHaveBeenCalled();

  await press('chooseLocationMap.confirmLocation');
  expect(useGeoStore.getState().selectedLocation).toMatchObject({ lat: -0.1, place: 'Amazonas ' });
  // One dispatch for two presses: the failed one must not close the map.
  expect(mockNavigation.dispatch).toHaveBeenCalledTimes(1);
});
