/*
 * Checks the rules of several stores through `getState` and `setState`, without rendering
 * anything. The stores live as long as the module, so what one test writes is still there for the
 * next. The tests therefore write the values they build on first, except where they start from a
 * default. The last group fills a store, resets it and compares what is gone with what has stayed.
 */
import { CONSTANTS } from '@/config/constants';
import { CHILE, ECUADOR } from '@/config/countries';

import { useAuthStore } from './useAuthStore';
import { useCountriesStore } from './useCountriesStore';
import { useDeepLinksStore } from './useDeepLinksStore';
import { useGlobalStore } from './useGlobalStore';
import { useVendorsStore } from './useVendorsStore';

test('two updaters in a row build on each other', () => {
  const { setCountries } = useCountriesStore.getState();
  setCountries([ECUADOR]);
  setCountries((countries) => [...countries, CHILE]);
  // `reverse` works in place, so the updater copies first and leaves the array held by the store
  // alone. The list goes from [ECUADOR] to [ECUADOR, CHILE] to [CHILE, ECUADOR], each updater
  // getting the result of the one before.
  setCountries((countries) => [...countries].reverse());
  expect(useCountriesStore.getState().countries).toEqual([CHILE, ECUADOR]);
});

test('a country and its id change together, also to none', () => {
  const { setSelectedCountry } = useCountriesStore.getState();
  setSelectedCountry(CHILE);
  expect(useCountriesStore.getState()).toMatchObject({ selectedCountry: CHILE, selectedCountryId: 4 });
  setSelectedCountry(undefined);
  expect(useCountriesStore.getState()).toMatchObject({
    selectedCountry: undefined,
    selectedCountryId: undefined,
  });
});

test('choosing the same service again keeps the one before it', () => {
  const { setSelectedWorkflow } = useGlobalStore.getState();
  setSelectedWorkflow('Delivery');
  setSelectedWorkflow('Pickup');
  // If the repeated choice were recorded like a new one, `previousWorkflow` would become 'Pickup'
  // and 'Delivery' would be lost.
  setSelectedWorkflow('Pickup');
  expect(useGlobalStore.getState()).toMatchObject({
    selectedWorkflow: 'Pickup',
    previousWorkflow: 'Delivery',
  });
});

test('a vendor that no country has is refused', () => {
  const { setSelectedVendorId } = useVendorsStore.getState();
  expect(() => setSelectedVendorId('2')).toThrow('"2" does not correspond to a valid vendor ID');
  // '1' is the value the store began with, as no earlier test here writes it: the setter throws
  // without touching the selection.
  expect(useVendorsStore.getState().selectedVendorId).toBe('1');
  setSelectedVendorId('34');
  expect(useVendorsStore.getState().selectedVendorId).toBe('34');
});

describe('a reset keeps what outlives it', () => {
  test('the identity stays known after sign-out until the service reports the next one', () => {
    // `isAnonymous` starts as undefined, so the false below can only come from `reset`, which
    // writes that one field and leaves the others as they are.
    useAuthStore.setState({
      isAnonymous: undefined,
      uid: 'ana',
      email: 'ana@example.com',
      anonymousUid: 'a1',
    });
    useAuthStore.getState().reset();
    expect(useAuthStore.getState()).toMatchObject({ isAnonymous: false, uid: 'ana', anonymousUid: 'a1' });
  });

  test('the country list stays and the default country is selected', () => {
    // Chile has id 4 and the default country id 1, so the change of selection is visible. The list
    // keeps its one entry although the default country is not in it.
    useCountriesStore.setState({ countries: [CHILE], selectedCountry: CHILE, selectedCountryId: 4 });
    useCountriesStore.getState().reset();
    expect(useCountriesStore.getState()).toMatchObject({
      countries: [CHILE],
      selectedCountry: CONSTANTS.TESSAL.DEFAULT_COUNTRY,
      selectedCountryId: 1,
    });
  });

  test('a link that was followed still tells later events where the customer came from', () => {
    useDeepLinksStore.setState({
      deepLinkCollection: 'product',
      deepLinkCollectionId: '7',
      deepLinkCollectionParams: { origin: 'social' },
      deepLinkOrigin: 'social',
      startDeepLinksFlow: true,
    });
    useDeepLinksStore.getState().reset();
    // What would open the link again is cleared, while its parameters and origin remain.
    expect(useDeepLinksStore.getState()).toMatchObject({
      deepLinkCollection: undefined,
      deepLinkCollectionId: undefined,
      startDeepLinksFlow: false,
      deepLinkCollectionParams: { origin: 'social' },
      deepLinkOrigin: 'social',
    });
  });
});
