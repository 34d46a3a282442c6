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
import { createUserPrivacyPoliciesIndex } from './userPrivacyPolicies';

/** The form sends a word on each policy in force, in every country. */
function useRegisteredChoices(): void {
  const { setValue } = useFormContext();
  const registered = useFetchUser().data?.privacyPolicies;
  const { data: policies } = useFetchCurrentPrivacyPolicies();
  useEffect(
    () => setValue('privacyPolicies', createUserPrivacyPoliciesIndex(registered, policies)),
    [registered, policies, setValue],
  );
}

/**
 * What the customer agrees to in their country. The form around it has the fields `terms`, `policy`, `notifications` and
 * `privacyPolicies`.
 */
export function Consents({
  deUnaUrl,
  ...ofPolicies
}: PrivacyPoliciesWithCheckboxesProps & Pick<ConsentRowsProps, 'deUnaUrl'>) {
  useRegisteredChoices();
  const { code } = useCountriesStore(orDefaultCountry);
  return code === ECUADOR.code ? (
    <PrivacyPoliciesWithCheckboxes {...ofPolicies} />
  ) : (
    <ConsentRows deUnaUrl={deUnaUrl} openDocument={ofPolicies.openDocument} />
  );
}
