import { useEffect, useEffectEvent } from 'react';

import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { isLocationAllowed } from '@/utils/location';

/**
 * Takes up the customer's country when the app starts. The permission is noted first: a link that waits for a country
 * asks for a place as soon as there is one.
 */
export function useFirstAppearance(takeUpCountry: () => Promise<void>): void {
  const start = useEffectEvent(async () => {
    useGeoStore.getState().setPermissionsGranted(await isLocationAllowed());
    await takeUpCountry();
    // While somebody chooses their country, no picture is on its way.
    if (!useCountriesStore.getState().selectedCountry) useGlobalStore.getState().setShowHomeStrips(false);
  });
  useEffect(() => {
    void start();
  }, []);
}
