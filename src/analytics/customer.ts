import { type PrivacyPolicy, type User, type UserPrivacyPolicy } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { usageRecorder } from '@/platform/eventSinks';
import { type IdentityUser } from '@/platform/identity';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { type VisitorType } from '@/stores/useGlobalStore';
import { countriesPhoneCodes } from '@/utils/phones';

import { safely } from './safely';

const { APPLE_PROVIDER, FACEBOOK_PROVIDER, GOOGLE_PROVIDER } = CONSTANTS.PROVIDERS_SIGN_IN;

export type AuthenticationType = 'Anonymous' | 'Registered';

export const getUserAuthenticationType = (): AuthenticationType =>
  hasAccount(useAuthStore.getState()) ? 'Registered' : 'Anonymous';

/** Whoever has once received an order comes back. */
export const getUserType = (lastCompleteOrder: object | null | undefined): VisitorType =>
  lastCompleteOrder ? 'returning' : 'new';

/** Who a customer is, as Segment is told. */
export interface Identify {
  id: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  name?: string;
  phone?: string;
}

type Described = Pick<User, 'uid' | 'email' | 'name' | 'lastname' | 'phone'>;

/** Profiles come with gaps. A phone without a dialling code is an Ecuadorian one. */
function getInternationalNumber({ countryCode, number }: Partial<NonNullable<User['phone']>>) {
  const digits = String(countryCode ?? '').replace(/\D/g, '');
  return number && (digits ? `+${digits}${number}` : `${countriesPhoneCodes.EC.phoneCode}${number}`);
}

/** What `extra` says goes before the profile; only the phone is always the profile's own. */
export function getUserIdentifyUtility(
  user: Described | Pick<IdentityUser, 'uid' | 'email'> | null | undefined,
  extra?: Partial<Identify>,
): Identify | undefined {
  if (!user) return undefined;
  const { uid, email, name, lastname, phone }: Described = user;
  return {
    id: uid,
    email,
    firstName: name,
    lastName: lastname,
    name: [name, lastname].filter(Boolean).join(' ') || undefined,
    ...extra,
    phone: phone ? getInternationalNumber(phone) : undefined,
  };
}

const providerNames: Record<string, string> = {
  [APPLE_PROVIDER]: 'Apple',
  [FACEBOOK_PROVIDER]: 'Facebook',
  [GOOGLE_PROVIDER]: 'Google',
};

export const getProviderUtility = (providerId: string | undefined): string =>
  providerNames[providerId ?? ''] ?? 'Email and Password';

/** A refused policy counts, too: the customer has been asked. */
export const areAllCurrentPoliciesRegistered = (
  ofUser: UserPrivacyPolicy[] | undefined,
  current: PrivacyPolicy[] | undefined,
): boolean =>
  !ofUser ||
  !current ||
  current.every(({ id }) => ofUser.some(({ privacyPolicyId }) => privacyPolicyId === id));

export const setFullStoryUserId = safely(usageRecorder.identify);
