import { CONSTANTS } from '@/config/constants';
import { getCurrentUser } from '@/platform/identity';
import { readText, removeText, writeText } from '@/platform/storage';

const { SSO_USER_TOKEN } = CONSTANTS.STORAGE;
const { APPLE_PROVIDER } = CONSTANTS.PROVIDERS_SIGN_IN;

/** Who has last signed in through Google, Facebook or Apple: a new customer needn't type what these know. */
export interface SsoUser {
  name?: string;
  lastName?: string;
  phoneNumber: string;
  signInMethod: 'Google' | 'Facebook' | 'Apple';
}

export function setUserInLocalStorage(user: SsoUser): void {
  writeText(SSO_USER_TOKEN, JSON.stringify(user)).catch(() => {});
}

export function forgetUserInLocalStorage(): void {
  removeText(SSO_USER_TOKEN).catch(() => {});
}

/** What a provider has told last, whoever is signed in. Nothing when that can't be read. */
export async function readSsoUser(): Promise<Partial<SsoUser>> {
  try {
    return JSON.parse((await readText(SSO_USER_TOKEN)) ?? '{}') as Partial<SsoUser>;
  } catch {
    return {};
  }
}

/** What is known of whoever is signed in. Nothing if they came in by e-mail. */
export async function getUserFromLocalStorage(): Promise<Partial<SsoUser>> {
  const user = await readSsoUser();
  // Apple's word is kept before it lets somebody in: they may have failed, and come in another way.
  const isOther = user.signInMethod === 'Apple' && !getCurrentUser()?.providerIds.includes(APPLE_PROVIDER);
  return isOther ? {} : user;
}
