import { useEffect } from 'react';

import { events, getActiveVendor, updateActiveVendor } from '@/analytics';
import { appParametersIdsByCountry } from '@/config/countries';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { type CountriesState, useCountriesStore } from '@/stores/useCountriesStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

function applyIds({ selectedCountry }: CountriesState): void {
  if (!selectedCountry) return;
  useAppParametersStore.getState().setAppParametersIds(appParametersIdsByCountry[selectedCountry.code]);
}

/** Lets the ids of a country follow its choice, and tells the analytics of a new vendor. */
export function useListenVendor(): void {
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const country = useCountriesStore((state) => state.selectedCountry?.code);

  useEffect(() => {
    const previousVendorId = getActiveVendor();
    if (!country || vendorId === previousVendorId) return;
    updateActiveVendor(vendorId);
    events.vendor.logSetVendor({ vendorId });
    events.vendor.logChangeVendor({ previousVendorId, nextVendorId: vendorId });
  }, [vendorId, country]);

  useEffect(() => {
    applyIds(useCountriesStore.getState());
    // At once, not with the next render: nobody may ask one country's vendor for another country's menu.
    return useCountriesStore.subscribe(applyIds);
  }, []);
}
