import { type Country } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { useCountriesStore } from '@/stores/useCountriesStore';

/** The country in which the customer looks for a place. */
export const getMapCountry = (): Country =>
  useCountriesStore.getState().selectedCountry ?? CONSTANTS.TESSAL.DEFAULT_COUNTRY;
