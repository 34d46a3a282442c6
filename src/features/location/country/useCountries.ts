import { type Country } from '@crunvo/records';
import { useEffect, useState } from 'react';

import { CONSTANTS } from '@/config/constants';
import { useFetchCountries } from '@/services/countries/hooks';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { isServed } from './selection';

/**
 * The countries to choose from, undefined while they load. Without a connection these are the ones that the app
 * knows by itself, and they stay: a list that changes under a finger leads to the wrong country.
 */
export function useCountries(): Country[] | undefined {
  const { data, failureCount, isPaused } = useFetchCountries();
  const [isOwnList, setIsOwnList] = useState(false);
  if (!data && !isOwnList && (failureCount || isPaused)) setIsOwnList(true);

  useEffect(() => {
    if (data) useCountriesStore.getState().setCountries(data);
  }, [data]);

  return isOwnList ? [...CONSTANTS.TESSAL.COUNTRIES] : data?.filter(isServed);
}
