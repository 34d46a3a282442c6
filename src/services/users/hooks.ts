import { type PasswordErrorBody, type User, type UserRequest } from '@crunvo/records';
import { queryOptions, useMutation, useQuery } from '@tanstack/react-query';

import {
  logChangePasswordAttemptUtility,
  logChangePasswordFailUtility,
  logChangePasswordSuccessUtility,
} from '@/analytics';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

import { changeCached, useChange } from '../changes';
import { isNotRepeated, retryUpTo } from '../queryClient';
import { useCustomer } from '../useCustomer';
import { withChanges } from './profile';
import {
  deleteUser,
  fetchCurrentPrivacyPolicies,
  fetchUser,
  NO_PROFILE,
  postUser,
  putUser,
  putUserPassword,
} from './requests';

const hour = 60 * 60 * 1000;

/** The beginning of a customer's profiles in the cache; the country's id follows. */
export const userKey = (uid: string | undefined) => [uid, 'user'] as const;

/** A customer's profile in one country. Its error reads `NO_PROFILE` while there is none, which is nothing to report. */
export const profileQuery = (uid: string | undefined, countryId: number | undefined) =>
  queryOptions({
    queryKey: [...userKey(uid), countryId],
    queryFn: () => fetchUser(countryId),
    staleTime: hour,
    retry: retryUpTo(1),
    // One that was missing may have been completed in another window.
    refetchOnWindowFocus: isNotRepeated,
  });

/** The customer's profile in the selected country. */
export function useFetchUser() {
  const { uid, countryId, isRegistered } = useCustomer();
  return useQuery({
    ...profileQuery(uid, countryId),
    enabled: isRegistered && countryId !== undefined,
  });
}

/** For whoever needs the profile to go on: what is known of it, or else what the back end says now. */
export function useReadUser(): () => Promise<User | undefined> {
  const { data: known, refetch } = useFetchUser();
  return async () => {
    if (known) return known;
    const { data, error } = await refetch();
    if (error && error.message !== NO_PROFILE) throw error;
    return data;
  };
}

/** The policies to accept, in countries whose remote parameters ask for it. */
export function useFetchCurrentPrivacyPolicies() {
  const { uid, countryId, isRegistered } = useCustomer();
  const isAsked = useAppParametersStore(({ appParameters }) => !!appParameters?.legalTerms?.modal);
  return useQuery({
    queryKey: [uid, 'current-privacy-policies', countryId],
    queryFn: () => fetchCurrentPrivacyPolicies(countryId),
    enabled: isRegistered && countryId !== undefined && isAsked,
    staleTime: hour,
    retry: retryUpTo(1),
  });
}

function useProfileChange(send: (user: UserRequest) => Promise<User>) {
  const { uid, countryId } = useCustomer();
  return useChange({
    send,
    key: userKey(uid),
    showAtOnce: (cache, changes) =>
      changeCached<User>(cache, [...userKey(uid), countryId], (user) => withChanges(user, changes)),
  });
}

export const usePostUser = () => useProfileChange(postUser);
export const usePutUser = () => useProfileChange(putUser);

/** Where fields are refused, their names are told, not what was typed. */
const reasonOf = ({ message = '' }: PasswordErrorBody | Error) =>
  typeof message === 'string' ? message : { warning: message };

export function usePutUserPassword() {
  const { uid } = useCustomer();
  return useMutation({
    mutationFn: putUserPassword,
    onMutate: () => {
      if (uid) logChangePasswordAttemptUtility(uid);
      return { uid };
    },
    onSuccess: (_reply, _change, begun) => {
      if (begun.uid) logChangePasswordSuccessUtility(begun.uid);
    },
    onError: (failure, _change, begun) => {
      if (begun?.uid) logChangePasswordFailUtility(begun.uid, reasonOf(failure), 0);
    },
    onSettled: (_reply, _failure, _change, begun, { client }) => {
      if (begun) void client.invalidateQueries({ queryKey: userKey(begun.uid) });
    },
  });
}

export const useDeleteUser = () => useMutation({ mutationFn: deleteUser });
