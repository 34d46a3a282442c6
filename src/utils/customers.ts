import { type User } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';

const { HOME, WORK } = CONSTANTS.SHIPPING_ADDRESS_REFERENCE;

/** Without a phone number and an identity document nothing can be ordered, and no coupon used. */
export const isUserCompletelyRegisteredUtility = (user: User | undefined): boolean =>
  Boolean(user?.phone?.number && user.document && user.documentType);

/** An address as the customer named it: "Casa", "Trabajo", or their own word. */
export function getShippingAddressNicknameUtility(nickname: string): string {
  if (nickname === HOME) return t('tags.home');
  return nickname === WORK ? t('tags.work') : nickname;
}
