/*
 * Derives the visitor's type from the last complete order, logs it and puts it in the global
 * store. It holds only for the first uid seen.
 */
import { useEffect, useState } from 'react';

import { getUserType, logCurrentUserInfoUtility } from '@/analytics';
import { useFetchLastCompleteOrder } from '@/services/orders/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

/** Tells whether somebody comes back who has ordered before. Whoever signs in later is not told again. */
export function useVisitorType(): void {
  const uid = useAuthStore((state) => state.uid);
  const catalogueName = useCataloguesStore((state) => state.selectedCatalogue.name);
  const { data: lastOrder, isSuccess } = useFetchLastCompleteOrder();
  const [firstUid, setFirstUid] = useState(uid);
  // Set while rendering, and only while empty, so it can't loop. From no uid to A, A becomes the
  // first and is told; from A to B, the type turns undefined.
  if (uid && !firstUid) setFirstUid(uid);

  const visitorType = isSuccess && uid === firstUid ? getUserType(lastOrder) : undefined;

  // Another catalogue name logs the same type again.
  useEffect(() => {
    if (!visitorType) return;
    logCurrentUserInfoUtility(visitorType, catalogueName);
    useGlobalStore.getState().setVisitorType(visitorType);
  }, [visitorType, catalogueName]);
}
