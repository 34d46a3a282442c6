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

export const useCountriesStore = createFieldStore(defaultValues, (set, get) => ({
  setSelectedCountry: (next: NextValue<Country | undefined>) => {
    const selectedCountry = getStoreSetState(next, get().selectedCountry);
    set({ selectedCountry, selectedCountryId: selectedCountry?.id });
  },
  reset: () => set(resetValues),
}));
