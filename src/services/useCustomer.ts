import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';

/** Whose data a screen asks for, and of which country. */
export function useCustomer() {
  const uid = useAuthStore((state) => state.uid);
  const isRegistered = useAuthStore(hasAccount);
  const countryId = useCountriesStore((state) => state.selectedCountryId);
  return { uid, countryId, isRegistered };
}
