/*
 * Holds the countries on offer and the one that is selected. The selection starts out empty, and
 * readers that need a country anyway go through `orDefaultCountry`. A reset is different from the
 * start: it writes the default country itself as the selection and leaves the list alone.
 */
import { type Country } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';

import { createFieldStore, getStoreSetState, type NextValue } from './createFieldStore';

export interface CountriesState {
  countries: Country[];
  selectedCountry: Country | undefined;
  /** Always written together with `selectedCountry`. */
  selectedCountryId: number | undefined;
}

const { DEFAULT_COUNTRY } = CONSTANTS.TESSAL;

export const defaultValues: CountriesState = {
  countries: [],
  selectedCountry: undefined,
  selectedCountryId: undefined,
};

export const resetValues: Partial<CountriesState> = {
  selectedCountry: DEFAULT_COUNTRY,
  selectedCountryId: DEFAULT_COUNTRY.id,
};

/** The selected country, or the one that stands in until there is one: `useCountriesStore(orDefaultCountry)`. */
export const orDefaultCountry = ({ selectedCountry }: CountriesState): Country =>
  selectedCountry ?? DEFAULT_COUNTRY;

export const useCountriesStore = createFieldStore(defaultValues, (set, get) => ({
  setSelectedCountry: (next: NextValue<Country | undefined>) => {
    const selectedCountry = getStoreSetState(next, get().selectedCountry);
    // With nothing selected the id becomes undefined too, so no id of an earlier country stays
    // behind.
    set({ selectedCountry, selectedCountryId: selectedCountry?.id });
  },
  reset: () => set(resetValues),
}));
