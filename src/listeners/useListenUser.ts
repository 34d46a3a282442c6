/*
 * Turns the signed-in customer's profile into the next thing the customer has to do: complete the
 * profile, verify the phone or see the terms. The hook reads the fetched data and the stores while
 * rendering and boils them down to flags such as hasNoProfile and mustSeeTerms, on which separate
 * effects then act. Opening screens and raising the terms wait for isNavigationReady, while Braze
 * gets the profile as soon as there is one.
 */
import {
  type AppParameters,
  type CountryCode,
  type Phone,
  type PrivacyPolicy,
  type User,
} from '@crunvo/records';
import { useEffect, useEffectEvent } from 'react';

import { areAllCurrentPoliciesRegistered, setUserAttributesBraze } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { useFetchCurrentPrivacyPolicies, useFetchUser } from '@/services/users/hooks';
import { NO_PROFILE } from '@/services/users/requests';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { useListenIdentity } from './useListenIdentity';

/** Where customers go whose account has left the phone, or isn't complete. */
export interface AccountScreens {
  returnToStart: () => void;
  openProfileCompletion: () => void;
  openPhoneVerification: (customer: {
    phone?: Phone;
    name?: string;
    lastname?: string;
    requestOtpCode: boolean;
  }) => void;
}

interface Terms {
  texts: NonNullable<AppParameters['legalTerms']>['modal'];
  policies: PrivacyPolicy[] | undefined;
  countryCode: CountryCode | undefined;
}

/** In Ecuador each policy is accepted or refused by itself; elsewhere the customer agrees to all terms at once. */
export function hasToSeeTerms(profile: User | undefined, { texts, policies, countryCode }: Terms): boolean {
  // One filled text is enough. Empty strings count as absent, so a modal without any words is
  // never asked for.
  const hasTexts = texts?.title || texts?.description1 || texts?.description2;
  if (!profile?.name || !hasTexts) return false;
  return countryCode === 'EC'
    ? !areAllCurrentPoliciesRegistered(profile.privacyPolicies, policies)
    : profile.acceptIntegrationDuna !== true;
}

/** Follows who is signed in, and what they still have to do before they can order. */
export function useListenUser({
  returnToStart,
  openProfileCompletion,
  openPhoneVerification,
}: AccountScreens): void {
  const { data: profile, error } = useFetchUser();
  const { data: policies } = useFetchCurrentPrivacyPolicies();
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  const texts = useAppParametersStore((state) => state.appParameters?.legalTerms?.modal);
  const isNavigationReady = useGlobalStore((state) => state.isNavigationReady);
  // A missing profile alone proves nothing: it's also missing while it loads or after another
  // error. Only the NO_PROFILE message leads to profile completion.
  const hasNoProfile = !profile && error?.message === NO_PROFILE;
  const mustSeeTerms = hasToSeeTerms(profile, { texts, policies, countryCode });

  // As an effect event it sees the latest callbacks without depending on them. Otherwise a caller
  // that passes new functions with each render would have the screens opened again and again.
  const completeAccount = useEffectEvent(() => {
    if (hasNoProfile) return openProfileCompletion();
    if (!CONSTANTS.FEATURE_FLAGS.WITH_PHONE_VERIFICATION || !profile || profile.phoneVerification) return;
    const { phone, name, lastname } = profile;
    openPhoneVerification({ phone, name, lastname, requestOtpCode: true });
  });
  useEffect(() => {
    if (isNavigationReady) completeAccount();
  }, [hasNoProfile, profile, isNavigationReady]);

  // The effect doesn't read profile or policies itself. They are dependencies so that newly
  // fetched ones raise the modal again while mustSeeTerms simply stays true.
  useEffect(() => {
    if (isNavigationReady && mustSeeTerms) useGlobalStore.getState().setShowTermsAndConditionModal(true);
  }, [isNavigationReady, mustSeeTerms, profile, policies]);

  useEffect(() => {
    if (profile) setUserAttributesBraze(profile);
  }, [profile]);

  useListenIdentity(returnToStart);
}
