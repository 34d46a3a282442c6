import { type Coordinates } from '@crunvo/records';

import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { validateShoppingCartUtility } from '@/utils/cart';

/** Fails with what the customer has to read when the cart can't be delivered there. */
export function validateCartAt({ lat, lng }: Coordinates): Promise<void> {
  const identity = useAuthStore.getState();
  return validateShoppingCartUtility(lat, lng, !hasAccount(identity), identity.uid ?? '');
}
