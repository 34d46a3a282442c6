import { useState } from 'react';

import { controlPhoneNumber } from '@/components/global/forms';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

/** Whether the courier can call the customer. Whoever only erases a wrong number hasn't corrected it. */
export function useIsPhoneValid(): boolean {
  const { code } = useCountriesStore(orDefaultCountry);
  const number = useShippingAddressStore((state) => state.selectedShippingAddress?.numberContactAddress);
  const [lastAnswer, setLastAnswer] = useState(true);
  const isValid = number ? controlPhoneNumber(code).isValidSync(number) : lastAnswer;
  if (isValid !== lastAnswer) setLastAnswer(isValid);
  return isValid;
}
