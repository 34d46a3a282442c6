import { type CartLocator } from '@crunvo/cart-engine';

import { t } from '@/i18n';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { locateCart } from '@/utils/cart';
import { ReadableError } from '@/utils/failures';

/** The cart of whoever uses the phone now. Fails as long as the identity service hasn't said who that is. */
export function locateOwnCart(): CartLocator {
  const identity = useAuthStore.getState();
  if (!identity.uid) throw new ReadableError(t('errors.noUid'));
  return locateCart(!hasAccount(identity), identity.uid);
}
