import { type PrivacyPolicy, type PrivacyPolicyChoice, type UserPrivacyPolicy } from '@crunvo/records';

/** The name of the policy that also says whether the customer wants to hear of promotions. */
export const SUBSCRIPTION = 'Subscription';

/** The customer's word on each policy in force, by the policy's id. */
export type UserPrivacyPoliciesIndex = Record<number, PrivacyPolicyChoice>;

/** Begins with what the customer has said before. A policy that is new to them counts as refused. */
export const createUserPrivacyPoliciesIndex = (
  ofUser: UserPrivacyPolicy[] | undefined,
  current: PrivacyPolicy[] | undefined,
): UserPrivacyPoliciesIndex =>
  Object.fromEntries(
    (current ?? []).map(({ id }) => {
      const registered = ofUser?.find(({ privacyPolicyId }) => privacyPolicyId === id);
      return [id, { id, isActive: Boolean(registered?.status) }];
    }),
  );
