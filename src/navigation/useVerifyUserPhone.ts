import { controlPhoneNumber } from '@/components/global/forms';
import { useFetchUser } from '@/services/users/hooks';
import { useCountriesStore } from '@/stores/useCountriesStore';

/** Chile's phone numbers have changed: whoever has an old one in their profile is asked to correct it. */
export function useVerifyUserPhone(): { isPhoneValid: boolean } {
  const isInChile = useCountriesStore((state) => state.selectedCountry?.code === 'CL');
  const number = useFetchUser().data?.phone?.number;
  return { isPhoneValid: !isInChile || !number || controlPhoneNumber('CL').isValidSync(number) };
}
