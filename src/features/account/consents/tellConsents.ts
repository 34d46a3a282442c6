import { type CountryCode } from '@crunvo/records';

import {
  setCustomUserAttributesBraze,
  setEmailNotificationSubscriptionType,
  setPushNotificationSubscriptionType,
} from '@/analytics';
import { ECUADOR } from '@/config/countries';

import { type UserPrivacyPoliciesIndex } from './userPrivacyPolicies';

/** What the customer has agreed to, as a form holds it. */
export interface ConsentValues {
  terms: boolean;
  /** No box sets it in Ecuador, where each policy has its own. */
  policy: boolean;
  notifications: boolean;
  privacyPolicies: UserPrivacyPoliciesIndex;
}

export const noConsents: ConsentValues = {
  terms: false,
  policy: false,
  notifications: false,
  privacyPolicies: {},
};

/** Lets Braze know what it may send, and whether it may know the customer. */
export function tellConsents(
  { terms, policy, notifications }: Omit<ConsentValues, 'privacyPolicies'>,
  countryCode: CountryCode,
): void {
  setCustomUserAttributesBraze({
    data_politics_accepted: terms && (countryCode === ECUADOR.code ? notifications : policy),
    push_notifications_accepted: notifications,
    email_notifications_accepted: notifications,
  });
  setPushNotificationSubscriptionType(notifications);
  setEmailNotificationSubscriptionType(notifications);
}
