/*
 * Chooses the screen and the parameters for changing or correcting the delivery address, by
 * account, selected address and saved addresses.
 */
import { useNavigation } from '@react-navigation/native';

import { useFetchShippingAddress } from '@/services/addresses/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

/** The ways to another address, each of which leads back to checkout. */
export function useChangeAddress() {
  const { navigate } = useNavigation();
  const { isRegistered } = useCustomer();
  // Undefined until the list has arrived. `undefined !== 0` holds, so a customer with a selected
  // address is sent to the list even then; an empty list leads to the form for a new address.
  const { data: addresses } = useFetchShippingAddress();
  const address = useShippingAddressStore((state) => state.selectedShippingAddress);
  const location = useGeoStore((state) => state.selectedLocation);
  const backToCheckout = { shouldGoBack: true, comingFrom: 'Checkout' } as const;

  return {
    change: () => {
      if (!isRegistered) navigate('NewAddress', { ...backToCheckout, address });
      else if (address && addresses?.length !== 0) navigate('AddressList', { comingFrom: 'Checkout' });
      else
        navigate('NewAddress', {
          ...backToCheckout,
          method: 'POST',
          location,
          canSetLocationAndShipping: true,
        });
    },
    // `PUT` with the selected address edits that one, where `change` posts a new one.
    correct: () =>
      navigate('NewAddress', {
        ...backToCheckout,
        method: 'PUT',
        address,
        canSetLocationAndShipping: true,
        shouldPopOut: false,
      }),
  };
}
