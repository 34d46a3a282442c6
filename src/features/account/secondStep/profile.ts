/*
 * Describes the values of the form and their start, and turns them, with the customer and the
 * country, into the request that creates or changes a profile. Both names are trimmed on the way,
 * while the phone goes as it was typed.
 */
import { type Country, type UserRequest } from '@crunvo/records';

import { getCurrentDateFormatted } from '@/utils/dates';
import { countriesPhoneCodes } from '@/utils/phones';

import { type UserPrivacyPoliciesIndex } from '../consents/userPrivacyPolicies';

export interface SecondStepFormValues {
  name: string;
  lastName: string;
  phone: string;
  /**
   * Fills two fields of the request, acceptIntegrationDuna and termsChecked.
   */
  terms: boolean;
  /**
   * Sent as a date, not as a boolean: true gives the current one, false gives undefined.
   */
  policy: boolean;
  /**
   * One answer for both channels: it sets emailsChecked as well as notificationsChecked.
   */
  notifications: boolean;
  /**
   * Only the values of this index are sent; its keys serve the form alone.
   */
  privacyPolicies: UserPrivacyPoliciesIndex;
}

export const defaultSecondStepFormValues: SecondStepFormValues = {
  name: '',
  lastName: '',
  phone: '',
  terms: false,
  policy: false,
  notifications: false,
  privacyPolicies: {},
};

export interface Customer {
  uid: string;
  email: string;
}

/** The profile that the customer gets in this country. */
export const buildProfile = (
  { name, lastName, phone, terms, policy, notifications, privacyPolicies }: SecondStepFormValues,
  { uid, email }: Customer,
  { id, code }: Country,
) =>
  ({
    // Only accounts of old have a number, which older systems know them by; the others send null.
    idInt: Number(uid),
    uid,
    country: { id },
    email,
    name: name.trim(),
    lastname: lastName.trim(),
    phone: { number: phone, countryCode: countriesPhoneCodes[code].phoneCode, countryIsoCode: code },
    acceptIntegrationDuna: terms,
    termsChecked: terms,
    emailsChecked: notifications,
    notificationsChecked: notifications,
    privacyAcceptDate: policy ? getCurrentDateFormatted() : undefined,
    privacyPolicies: Object.values(privacyPolicies),
  }) satisfies UserRequest;
