import { CONSTANTS } from '@/config/constants';
import { readText, removeText, writeText } from '@/platform/storage';

const { SSO_USER_TOKEN } = CONSTANTS.STORAGE;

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

/** Nothing for whoever came in by e-mail, or when what is kept can't be read. */
export async function getUserFromLocalStorage(): Promise<Partial<SsoUser>> {
  try {
    return JSON.parse((await readText(SSO_USER_TOKEN)) ?? '{}') as Partial<SsoUser>;
  } catch {
    return {};
  }
}
