import { type User, type UserRequest } from '@crunvo/records';

/** The profile as it will be read back: choices about policies are sent in one form and kept in another. */
export function withChanges(user: User, { privacyPolicies, ...changes }: UserRequest): User {
  const sent = Object.entries(changes).filter(([, value]) => value !== undefined);
  const choices = privacyPolicies?.map(({ id, isActive }) => ({ privacyPolicyId: id, status: isActive }));
  return { ...user, ...Object.fromEntries(sent), ...(choices && { privacyPolicies: choices }) };
}
