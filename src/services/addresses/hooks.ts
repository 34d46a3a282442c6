/*
 * Ties the address requests to the customer's cached lists and to the selected shipping address in
 * the store. The query keeps one list per country, while changes use the key without the country,
 * the common beginning of all those lists. The selection moves only when a change is accepted:
 * adding selects, changing selects a default address, and deleting clears the selection if it was
 * the deleted one.
 */
import { type Address } from '@crunvo/records';
import { useIsMutating, useQuery } from '@tanstack/react-query';

import { CONSTANTS } from '@/config/constants';
import { removeText } from '@/platform/storage';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { removeFromList, useChange } from '../changes';
import { useCustomer } from '../useCustomer';
import { useMakeOnce } from '../useMakeOnce';
import {
  deleteShippingAddress,
  fetchShippingAddress,
  postShippingAddress,
  putShippingAddress,
} from './requests';

/** The beginning of a customer's addresses in the cache; the country's id follows. */
export const addressesKey = (uid: string | undefined) => [uid, 'addresses'] as const;

export function useFetchShippingAddress() {
  const { uid, countryId, isRegistered } = useCustomer();
  // The country is part of the key, so another country gets a list of its own. Nothing is asked
  // until the customer is registered and the country is known.
  return useQuery({
    queryKey: [...addressesKey(uid), countryId],
    queryFn: () => fetchShippingAddress(countryId),
    enabled: isRegistered && countryId !== undefined,
    staleTime: 30 * 60 * 1000,
    meta: { failure: ['Fetch shipping address', 'Shipping address service hooks'] },
  });
}

/** Whether the back end has still to tell what a change has made of the customer's addresses. */
export function useIsListPreliminary(): boolean {
  const { uid } = useCustomer();
  const { isStale } = useFetchShippingAddress();
  // The key matches by its beginning. A list also counts as stale when it is over 30 minutes old
  // or has been marked as outdated.
  return useIsMutating({ mutationKey: addressesKey(uid) }) > 0 || isStale;
}

const select = (address: Address) => useShippingAddressStore.getState().setSelectedShippingAddress(address);

interface SaveOptions {
  /** Whoever looks after their addresses orders to where they did before. */
  isOnlyKept?: boolean;
}

/** A new address is where the customer wants the order, default or not. */
export function usePostShippingAddress({ isOnlyKept = false }: SaveOptions = {}) {
  const { uid } = useCustomer();
  const makeOnce = useMakeOnce({
    list: fetchShippingAddress,
    make: postShippingAddress,
    change: putShippingAddress,
  });
  return useChange({
    send: makeOnce,
    key: addressesKey(uid),
    onAccepted: isOnlyKept ? undefined : select,
  });
}

export function usePutShippingAddress({ isOnlyKept = false }: SaveOptions = {}) {
  const { uid } = useCustomer();
  return useChange({
    send: putShippingAddress,
    key: addressesKey(uid),
    onAccepted: (address) => {
      // Judged by the address in the answer, not by what was sent.
      if (address.default && !isOnlyKept) select(address);
    },
    // A function, so that the selection can be read at the moment it is needed and not as it was
    // when the screen was drawn.
    readChoice: () => useShippingAddressStore.getState().selectedShippingAddress?.id,
  });
}

export function useDeleteShippingAddress() {
  const { uid } = useCustomer();
  const key = addressesKey(uid);
  return useChange({
    send: deleteShippingAddress,
    key,
    showAtOnce: (cache, id) => removeFromList<Address>(cache, key, id),
    onAccepted: (_nothing, id) => {
      // Read when the answer arrives, since the customer may have selected another address
      // meanwhile; that one must stay, in the store and on the phone.
      const { selectedShippingAddress, setSelectedShippingAddress } = useShippingAddressStore.getState();
      if (selectedShippingAddress?.id !== id) return;
      setSelectedShippingAddress(undefined);
      void removeText(CONSTANTS.STORAGE.SHIPPING_ADDRESS_TOKEN);
    },
  });
}
