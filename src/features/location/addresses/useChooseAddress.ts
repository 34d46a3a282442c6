import { type Address } from '@crunvo/records';
import Toast from 'react-native-toast-message';

import { t } from '@/i18n';
import { usePutShippingAddress } from '@/services/addresses/hooks';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

/** Delivers to a saved address from now on, and the next time, too. */
export function useChooseAddress() {
  const { mutateAsync: save } = usePutShippingAddress();

  return (address: Address): void => {
    useShippingAddressStore.getState().setSelectedShippingAddress(address);
    save({ ...address, default: true }).catch(() =>
      Toast.show({ type: 'error', text1: t('errors.shippingAddress.onUpdate') }),
    );
  };
}
