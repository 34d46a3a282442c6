import { type Country } from '@crunvo/records';
import { useEffect, useState } from 'react';

import { CONSTANTS } from '@/config/constants';
import { useFetchCountries } from '@/services/countries/hooks';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { isServed } from './selection';

/** In milliseconds. Nobody looks at empty rows for longer, whatever the connection. */
const longestWait = 4000;

/**
 * The countries to choose from, undefined while they load. Without an answer these are the ones that the app
 * knows by itself, and they stay: a list that changes under a finger leads to the wrong country.
 */
export function useCountries(): Country[] | undefined {
  const { data, failureCount, isPaused } = useFetchCountries();
  const [isOwnList, setIsOwnList] = useState(false);
  if (!data && !isOwnList && (failureCount || isPaused)) setIsOwnList(true);

  useEffect(() => {
    if (data) return;
    const timer = setTimeout(() => setIsOwnList(true), longestWait);
    return () => clearTimeout(timer);
  }, [data]);

  useEffect(() => {
    if (data) useCountriesStore.getState().setCountries(data);
  }, [data]);

  return isOwnList ? [...CONSTANTS.TESSAL.COUNTRIES] : data?.filter(isServed);
}
