/*
 * Moves into an account what its customer ordered and typed without one. Each of the three
 * migrations reads its store when it is called and does nothing if there is nothing to move. They
 * start together and fail separately, so a refused address doesn't stop the invoice.
 */
import { useRef } from 'react';

import { usePostShippingAddress } from '@/services/addresses/hooks';
import { usePostBillingData } from '@/services/billingData/hooks';
import { usePostMigrateAnonymousOrders } from '@/services/orders/hooks';
import { outlast } from '@/services/outages';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { notify } from '@/utils/notify';

function useMigrations() {
  const orders = usePostMigrateAnonymousOrders();
  const billingData = usePostBillingData();
  const address = usePostShippingAddress();

  return {
    /** The one thing that the customer couldn't enter again: it is tried until somebody answers. */
    migrateOrders: async (isWanted: () => boolean) => {
      const { anonymousUid } = useAuthStore.getState();
      if (anonymousUid) await outlast(() => orders.mutateAsync(anonymousUid), isWanted);
    },
    migrateBillingData: async () => {
      const { anonymousBillingData: entered, setAnonymousBillingData } = useBillingDataStore.getState();
      if (!entered) return;
      const { name, documentType, document, phone, email, country } = entered;
      // An empty address counts as missing too, which is why this isn't a ?? like elsewhere. With
      // '' the selected place is taken, and it is trimmed below.
      const place = entered.address || useGeoStore.getState().selectedLocation?.place;
      await billingData.mutateAsync({
        name,
        documentType,
        document,
        // The back end takes a record without one.
        address: place?.trim() as string,
        phone,
        email,
        default: true,
        nickname: name,
        country,
      });
      // Cleared only after the request has succeeded; a failure leaves what was typed in both
      // stores.
      useCheckoutStore.getState().setBillingFormValues(undefined);
      setAnonymousBillingData(undefined);
    },
    migrateAddress: async () => {
      const { anonymousShippingAddress, setAnonymousShippingAddress } = useShippingAddressStore.getState();
      if (!anonymousShippingAddress) return;
      // The local id is left out, such as the 0 of the test; the rest is sent as the default
      // address.
      const { id: _id, ...entered } = anonymousShippingAddress;
      await address.mutateAsync({ ...entered, default: true });
      setAnonymousShippingAddress(undefined);
    },
  };
}

/**
 * Gives the function that moves to a new account what its customer ordered and typed before. It goes on after the
 * screen has gone, and nobody waits for it.
 */
export function useMoveAnonymousData(): (uid: string) => void {
  const migrations = useMigrations();
  const hasBegun = useRef(false);

  return (uid) => {
    const isHere = () => useAuthStore.getState().uid === uid;
    // A call for another uid returns without setting the flag, so it doesn't use up the one start.
    if (hasBegun.current || !isHere()) return;
    // Set before the first request, so a second call right after the first finds it. It isn't
    // reset after a failure.
    hasBegun.current = true;
    // The keys of useMigrations are the names passed to notify, so renaming a method changes the
    // report.
    for (const [name, migrate] of Object.entries(migrations))
      migrate(isHere).catch((failure) => {
        // A failure that arrives after the customer has changed is dropped.
        if (isHere()) notify(failure, name, 'Profile completion');
      });
  };
}
