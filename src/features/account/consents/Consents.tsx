import { useEffect } from 'react';
import { useFormContext } from 'react-hook-form';

import { ECUADOR } from '@/config/countries';
import { useFetchCurrentPrivacyPolicies, useFetchUser } from '@/services/users/hooks';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

import { ConsentRows, type ConsentRowsProps } from './ConsentRows';
import {
  PrivacyPoliciesWithCheckboxes,
  type PrivacyPoliciesWithCheckboxesProps,
} from './PrivacyPoliciesWithCheckboxes';
import { createUserPrivacyPoliciesIndex, SUBSCRIPTION } from './userPrivacyPolicies';

/** The form sends a word on each policy in force, in every country. */
function useRegisteredChoices(isByPolicy: boolean): void {
  const { getFieldState, setValue } = useFormContext();
  const registered = useFetchUser().data?.privacyPolicies;
  const { data: policies } = useFetchCurrentPrivacyPolicies();
  useEffect(() => {
    // What the customer has ticked here stays, also when the back end refuses it for now.
    if (getFieldState('privacyPolicies').isDirty) return;
    const choices = createUserPrivacyPoliciesIndex(registered, policies);
    setValue('privacyPolicies', choices);
    // Whoever hears of promotions goes on doing so, unless they untick it.
    const subscription = policies?.find(({ name }) => name === SUBSCRIPTION);
    if (isByPolicy && subscription) setValue('notifications', choices[subscription.id]?.isActive);
  }, [registered, policies, isByPolicy, getFieldState, setValue]);
}

/**
 * What the customer agrees to in their country. The form around it has the fields `terms`, `policy`, `notifications` and
 * `privacyPolicies`.
 */
export function Consents({
  deUnaUrl,
  ...ofPolicies
}: PrivacyPoliciesWithCheckboxesProps & Pick<ConsentRowsProps, 'deUnaUrl'>) {
  const isByPolicy = useCountriesStore(orDefaultCountry).code === ECUADOR.code;
  useRegisteredChoices(isByPolicy);
  return isByPolicy ? (
    <PrivacyPoliciesWithCheckboxes {...ofPolicies} />
  ) : (
    <ConsentRows deUnaUrl={deUnaUrl} openDocument={ofPolicies.openDocument} />
  );
}
