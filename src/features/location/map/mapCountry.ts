import { type Country } from '@crunvo/records';

import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

/** The country in which the customer looks for a place. */
export const getMapCountry = (): Country => orDefaultCountry(useCountriesStore.getState());
