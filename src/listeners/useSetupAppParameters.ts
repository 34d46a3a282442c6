import { type AppParameters, type CountryCode, type UpdateSupport } from '@crunvo/records';
import { useEffect } from 'react';

import { updateProvidersConfig } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { followDocument } from '@/platform/documents';
import { type OutOfServiceOrUpdate, useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { getParametersByCountryHelper } from '@/utils/money';

/** A country out of service stays closed, whatever the build; an equal build number needs no update. */
export function decideSupport(support: UpdateSupport, country: CountryCode): OutOfServiceOrUpdate {
  const { outOfService, disabledCountries, versionCode = 0 } = support;
  if (outOfService && disabledCountries?.includes(country)) return { show: true, type: 'OUT_OF_SERVICE' };
  if (versionCode > CONSTANTS.VERSION_CODE) return { show: true, type: 'UPDATE' };
  return { show: false };
}

/**
 * Follows the remote parameters of the selected country, and lets events count in its money. A document that is
 * gone changes nothing.
 */
export function useSetupAppParameters(): void {
  const country = useCountriesStore((state) => state.selectedCountry?.code);

  useEffect(() => {
    const money = getParametersByCountryHelper(country);
    if (money) updateProvidersConfig(money.currency);
  }, [country]);

  useEffect(() => {
    if (!country) return;
    const { setAppParameters, setShowOutOfServiceOrUpdate } = useAppParametersStore.getState();
    const endings = [
      followDocument<AppParameters>(`appParameters/${country}`, (parameters) => {
        if (parameters) setAppParameters(parameters);
        // Customers only see that it takes long.
        else console.warn(`There is no document appParameters/${country}: the app can offer nothing there`);
      }),
      followDocument<UpdateSupport>('appParameters/updateSupport', (support) => {
        if (support) setShowOutOfServiceOrUpdate(decideSupport(support, country));
      }),
    ];
    return () => endings.forEach((end) => end());
  }, [country]);
}
