/*
 * Runs the analytics and the vendor listener together and reads the vendor_id of the last Firebase
 * event, first for a country and vendor chosen before mounting, then after both have changed.
 */
import { act, renderHook } from '@testing-library/react-native';

import { events, useSetupAnalytics } from '@/analytics';
import { hearServices } from '@/analytics/services.fixture';
import { COLOMBIA, ECUADOR } from '@/config/countries';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { useListenVendor } from './useListenVendor';

const { listen } = hearServices();

test('events are counted for the country that a phone takes up again, then for the one it moves to', async () => {
  useCountriesStore.getState().setSelectedCountry(COLOMBIA);
  useVendorsStore.getState().setSelectedVendorId('4');
  renderHook(() => {
    useSetupAnalytics();
    useListenVendor();
  });
  events.settings.logViewSettings({});
  const vendorOf = async () => (await listen()).firebaseAnalytics?.at(-1)?.payload?.vendor_id;
  expect(await vendorOf()).toBe('4');

  // Both stores change within one act, so the listener's effects have run with the new country and
  // vendor before the next event is logged.
  act(() => {
    useCountriesStore.getState().setSelectedCountry(ECUADOR);
    useVendorsStore.getState().setSelectedVendorId('1');
  });
  events.settings.logViewSettings({});
  expect(await vendorOf()).toBe('1');
});
