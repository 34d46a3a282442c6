import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';

/** Whose data a screen asks for, and of which country. */
export function useCustomer() {
  const uid = useAuthStore((state) => state.uid);
  const isAnonymous = useAuthStore((state) => state.isAnonymous);
  const countryId = useCountriesStore((state) => state.selectedCountryId);
  // Until the identity service has reported, nobody knows who this is.
  return { uid, countryId, isRegistered: isAnonymous === false && uid !== undefined };
}
