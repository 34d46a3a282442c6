/*
 * Turns the policies in force into boxes and writes each tick into the form, where
 * `privacyPolicies` holds the choices by id. The policy for promotions also sets `notifications`,
 * to keep both in step. Whether all is accepted is a state apart, set by the box for all or worked
 * out again after a single tick.
 */
import { useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';

import { useFetchCurrentPrivacyPolicies } from '@/services/users/hooks';

import { SUBSCRIPTION, type UserPrivacyPoliciesIndex } from './userPrivacyPolicies';

interface PolicyFields {
  notifications: boolean;
  privacyPolicies: UserPrivacyPoliciesIndex;
}

/** The policies in force as boxes of the form around them, and the box that stands for all. */
export function usePrivacyPolicies() {
  const { data: policies = [], isFetching } = useFetchCurrentPrivacyPolicies();
  const { getValues, setValue } = useFormContext<PolicyFields>();
  const choices = useWatch<PolicyFields, 'privacyPolicies'>({ name: 'privacyPolicies' });
  // Ticked by the customer alone: what they agreed to long ago doesn't tick it.
  const [isAllAccepted, setIsAllAccepted] = useState(false);

  const verifyIfAllIsAccepted = () => {
    // Read from the form itself: handleCheckbox has just changed it, and `choices` still holds the
    // values of the last render.
    const { notifications, privacyPolicies } = getValues();
    const isAccepted = policies.every(({ id }) => privacyPolicies[id]?.isActive);
    // `every` is true for an empty list, so without policies `notifications` decides.
    setIsAllAccepted(policies.length > 0 ? isAccepted : notifications);
  };
  // Keeps the choices on other policies. Marking the field dirty stops the effect in Consents from
  // putting the registered choices back over it.
  const choose = (ids: number[], isActive: boolean) =>
    setValue(
      'privacyPolicies',
      { ...getValues('privacyPolicies'), ...Object.fromEntries(ids.map((id) => [id, { id, isActive }])) },
      { shouldDirty: true },
    );

  return {
    isFetching,
    isAllAccepted,
    verifyIfAllIsAccepted,
    handleAllPreferences: (isActive: boolean) => {
      setIsAllAccepted(isActive);
      setValue('notifications', isActive);
      choose(
        policies.map(({ id }) => id),
        isActive,
      );
    },
    boxes: policies.map(({ id, name, description }) => ({
      id,
      description,
      isActive: choices[id]?.isActive ?? false,
      handleCheckbox: (isActive: boolean) => {
        choose([id], isActive);
        if (name === SUBSCRIPTION) setValue('notifications', isActive);
        verifyIfAllIsAccepted();
      },
    })),
  };
}
