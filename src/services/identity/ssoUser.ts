import { CONSTANTS } from '@/config/constants';
import { writeText } from '@/platform/storage';

/** Who has last signed in through Google, Facebook or Apple: a new customer needn't type what these know. */
export interface SsoUser {
  name?: string;
  lastName?: string;
  phoneNumber: string;
  signInMethod: 'Google' | 'Facebook' | 'Apple';
}

export function setUserInLocalStorage(user: SsoUser): void {
  writeText(CONSTANTS.STORAGE.SSO_USER_TOKEN, JSON.stringify(user)).catch(() => {});
}
