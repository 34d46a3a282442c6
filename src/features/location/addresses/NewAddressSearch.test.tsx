/*
 * Runs the address search inside the app's navigation, with place requests answered by the phone
 * fixture, and checks what the map is opened with. Most tests open the search, type, press a
 * suggestion and then read the params of the route that follows. The faults set through phone must
 * be in place before the text is typed, since typing is what starts the requests.
 */
import 'react-native-gesture-handler/jestSetup';

import { fireEvent, screen } from '@testing-library/react-native';

import { logAddressLookupUtility, logSearchAddressUtility } from '@/analytics';
import { CHILE, ECUADOR } from '@/config/countries';
import * as settings from '@/config/settings';
import { t } from '@/i18n';
import { go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';
import { type ComingFrom } from '@/navigation/routes';
import { setUpPhone } from '@/services/phone.fixture';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { NewAddressSearchScreen } from './NewAddressSearch';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');

const phone = setUpPhone();

/** What the map is opened with, once it is open. */
const findMap = async () => {
  // A chosen place asks for its details before the map opens, so the params are read once the
  // map's text is there. Read sooner, they would still be those of the search.
  await screen.findByText('ChooseLocationMap');
  return navigationRef.getCurrentRoute()?.params;
};

const open = (comingFrom?: ComingFrom) => {
  openApp({
    screens: { NewAddressSearch: NewAddressSearchScreen },
    cache: phone.getCache(),
  });
  go('NewAddressSearch', { comingFrom });
};
const type = (text: string) =>
  fireEvent.changeText(screen.getByLabelText(t('chooseLocationMap.searchLocation')), text);
const findOnMap = () => fireEvent.press(screen.getByText(t('chooseLocationMap.findAddress')));
const detailsPath = '/maps/api/place/details/json';

beforeEach(() => {
  // Some tests count the calls of the analytics mocks, so the calls of earlier tests must not add
  // up.
  jest.clearAllMocks();
  jest.spyOn(settings, 'getMapKey').mockReturnValue('demo');
  jest.spyOn(console, 'warn').mockImplementation();
});

test.each([
  ['Ecuador', ECUADOR, 'amazonas', 'Av. Amazonas'],
  ['Chile', CHILE, 'irarr', 'Av. Irarrázaval, Ñuñoa, Santiago, Chile'],
])('a place found in %s is shown on the map by its name', async (_name, country, text, googlePlace) => {
  useCountriesStore.getState().setSelectedCountry(country);
  open('Checkout');
  type(text);
  fireEvent.press((await screen.findAllByRole('button', { name: /^Av\. / }))[0]!);
  // In Chile nameOnMap joins the main and the secondary text with a comma, hence the district and
  // the city in the expected name. In Ecuador the main text stands alone.
  expect(await findMap()).toEqual({
    comingFrom: 'Checkout',
    canSetLocationAndShipping: true,
    shouldPopOut: true,
    shouldGoBack: false,
    method: 'POST',
    googlePlace,
    latitude: expect.any(Number),
    longitude: expect.any(Number),
  });
  expect(logSearchAddressUtility).toHaveBeenCalledTimes(1);
  // This second event depends on the origin: it is logged because the search was opened from the
  // checkout.
  expect(logAddressLookupUtility).toHaveBeenCalledTimes(1);
});

test.each([
  ['Profile', { canSetLocationAndShipping: false, shouldPopOut: true }],
  [undefined, { canSetLocationAndShipping: true, shouldPopOut: false }],
] as const)('the map needs no search, coming from %s', async (comingFrom, expected) => {
  open(comingFrom);
  findOnMap();
  const start = await findMap();
  expect(start).toMatchObject({ ...expected, shouldGoBack: false, method: 'POST' });
  // The row for the map calls openMap without a start, so no name or point is added to the params.
  expect(start).not.toHaveProperty('googlePlace');
  expect(logAddressLookupUtility).not.toHaveBeenCalled();
});

test('a place that cannot be located opens the map, but gives its name to no other place', async () => {
  await phone.demandFault({ kind: 'status', status: 500, path: detailsPath });
  open();
  type('amazonas');
  fireEvent.press((await screen.findAllByText('Av. Amazonas'))[0]!);
  // Without details, choose passes undefined to openMap, and the name is dropped together with the
  // point.
  expect(await findMap()).not.toHaveProperty('googlePlace');
});

test('whoever types on is not led to the place that they chose before', async () => {
  // The delay keeps the first place's details pending while the text changes, so that a late
  // answer has the chance to do harm.
  await phone.demandFault({ kind: 'slow', milliseconds: 300, path: detailsPath });
  open();
  type('amazonas');
  fireEvent.press((await screen.findAllByText('Av. Amazonas'))[0]!);
  type('shyris');
  fireEvent.press(await screen.findByText('Av. de los Shyris'));
  expect(await findMap()).toMatchObject({ googlePlace: 'Av. de los Shyris' });
  // choose logs once for each place it follows, so a single call shows that the first one was
  // given up.
  expect(logSearchAddressUtility).toHaveBeenCalledTimes(1);
});

test('a search that finds nothing says so until the text is cleared', async () => {
  open();
  type('calle falsa');
  // findByText doesn't look at the value of an input, so this match is the message that repeats
  // the search text.
  expect(await screen.findByText('calle falsa')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: t('spoken.clear') }));
  expect(screen.queryByText('calle falsa')).toBeNull();
});

test("a search that failed says so, and doesn't claim that there is no such place", async () => {
  await phone.demandFault({ kind: 'status', status: 503, path: '/maps/api/place/autocomplete/json' });
  open();
  type('amazonas');
  expect(await screen.findByText(t('errors.fallback'))).toBeTruthy();
  // The message for an empty result repeats the search text, so its absence shows that the failure
  // was told apart from finding nothing.
  expect(screen.queryByText(/amazonas/)).toBeNull();
});
