/*
 * Joins the fetched addresses, the selected one from the store and a local mark into what the
 * address list shows and does. There are two ways to choose: mark followed by confirm, which
 * validates the cart first, and chooseAtOnce, which doesn't. Both end by going back. Removal and
 * confirmation share one runner, whose running value drives isLoading and isConfirming.
 */
import { type Address } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import {
  useDeleteShippingAddress,
  useFetchShippingAddress,
  usePutShippingAddress,
} from '@/services/addresses/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { useChooseAddress } from './useChooseAddress';
import { validateCartAt } from './validateCartAt';

const showFailure = (text1: string) => Toast.show({ type: 'error', text1 });

/** The saved addresses, the chosen one among them, and what a customer can do with them. */
export function useAddressList() {
  const navigation = useNavigation();
  const { isRegistered } = useCustomer();
  const { data: addresses, isFetching, refetch } = useFetchShippingAddress();
  const { mutateAsync: deleteAddress } = useDeleteShippingAddress();
  const { mutate: updateAddress } = usePutShippingAddress();
  const deliverTo = useChooseAddress();
  const { running, run } = useOneAtATime<'removal' | 'confirmation'>();

  const selectedId = useShippingAddressStore((state) => state.selectedShippingAddress?.id);
  const [markedId, setMarkedId] = useState<number>();
  // A deleted address is no choice any more.
  const find = (id: number | undefined) => addresses?.find((address) => address.id === id);
  // The mark wins over the stored selection. With 3 stored and 5 marked, 5 is chosen; once 5 is
  // gone from the list, 3 is chosen again, and without 3 nothing is.
  const chosen = find(markedId) ?? find(selectedId);

  // Both outcomes end in a toast, so a failed removal doesn't reject the promise given to run.
  const remove = (id: number) =>
    deleteAddress(id).then(
      () => Toast.show({ type: 'success', text1: t('shippingAddress.deleteSuccess') }),
      () => showFailure(t('shippingAddress.deleteFail')),
    );

  const confirm = async (address: Address) => {
    // The address that is already selected needs no validation or update; confirming it just goes
    // back.
    if (address.id !== selectedId) {
      // The failure is turned into a value, so that the check for focus below comes before either
      // outcome is acted on.
      const refusal = await validateCartAt(address).then(
        () => undefined,
        (failure: Error) => failure,
      );
      // Whoever has left meanwhile has changed their mind.
      if (!navigation.isFocused()) return;
      if (refusal) return showFailure(getFailureText(refusal, 'errors.shoppingCartValidation'));
      useShippingAddressStore.getState().setSelectedShippingAddress(address);
      // Not awaited: the choice already holds in the store, and the customer goes back without
      // waiting for the server.
      updateAddress({ ...address, default: true });
    }
    navigation.goBack();
  };
  return {
    /** An anonymous customer can't save any. */
    addresses: isRegistered ? addresses : [],
    isLoading: isFetching || running === 'removal',
    isConfirming: running === 'confirmation',
    readAgain: () => void refetch(),
    chosenId: chosen?.id,
    /** The order goes there once that is confirmed. */
    mark: ({ id }: Address) => setMarkedId(id),
    confirm: () => {
      if (!chosen) return;
      run('confirmation', () =>
        confirm(chosen).catch((error) => notify(error, 'ShippingAddressesList', 'onConfirm')),
      );
    },
    /** The order goes there from now on. */
    chooseAtOnce: (address: Address) => {
      // After goBack this screen has lost the focus, so a quick second tap can't go back one
      // screen too far.
      if (!navigation.isFocused()) return;
      deliverTo(address);
      navigation.goBack();
    },
    remove: (id: number) => run('removal', () => remove(id)),
  };
}
