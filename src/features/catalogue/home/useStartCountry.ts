/*
 * Sets the selected country once when the component mounts: the one kept in storage, or the
 * default if nothing is stored or it can't be read.
 */
import { type Country } from '@crunvo/records';
import { useEffect } from 'react';

import { CONSTANTS } from '@/config/constants';
import { readText } from '@/platform/storage';
import { useCountriesStore } from '@/stores/useCountriesStore';

/** The country that the customer chose before, else the default one. */
async function readStartCountry(): Promise<Country> {
  const { STORAGE, TESSAL } = CONSTANTS;
  // Awaiting inside the try lets a failed read and broken JSON both end at the default country.
  try {
    const stored = await readText(STORAGE.COUNTRY_TOKEN);
    if (stored) return JSON.parse(stored) as Country;
  } catch (error) {
    console.warn('The stored country cannot be read:', (error as Error).message);
  }
  return TESSAL.DEFAULT_COUNTRY;
}

export function useStartCountry(): void {
  useEffect(() => {
    void readStartCountry().then(useCountriesStore.getState().setSelectedCountry);
  }, []);
}
