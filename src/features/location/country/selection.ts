import { type Country } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { type AppParametersIds, appParametersIdsByCountry } from '@/config/countries';
import { readText, writeText } from '@/platform/storage';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { setCurrencyCountryUtility } from '@/utils/money';
import { notify } from '@/utils/notify';

const { COUNTRY_TOKEN } = CONSTANTS.STORAGE;

/** A country that this build doesn't know has no menu to show. */
export const isServed = ({ code }: Country) => Object.hasOwn(appParametersIdsByCountry, code);

export function getCountryIds(country: Country): AppParametersIds {
  if (!isServed(country)) throw new Error('Vendor id is not defined');
  return appParametersIdsByCountry[country.code];
}

/** The country chosen on an earlier day. What can't be read counts as none: the customer is asked again. */
export async function readStoredCountry(): Promise<Country | undefined> {
  try {
    const text = await readText(COUNTRY_TOKEN);
    if (!text) return undefined;
    const country = JSON.parse(text) as Country;
    getCountryIds(country);
    return country;
  } catch (error) {
    notify(error, 'Read selected country', 'Country choice');
    return undefined;
  }
}

export const storeCountry = (country: Country) => writeText(COUNTRY_TOKEN, JSON.stringify(country));

/** Menu ids, currency, country and vendor belong together: no screen ever sees some of them only. */
export function selectCountry(country: Country): void {
  const ids = getCountryIds(country);
  useAppParametersStore.getState().setAppParametersIds(ids);
  setCurrencyCountryUtility(country.code);
  useCountriesStore.getState().setSelectedCountry(country);
  useVendorsStore.getState().setSelectedVendorId(ids.vendorId);
}
