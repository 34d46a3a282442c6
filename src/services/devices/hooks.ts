/*
 * Connects the customer's notification settings to the query cache: two hooks read them, the
 * others write them. The reads start only for a registered customer and are kept under keys that
 * begin with the uid. Posting and putting go through useChange, which queues them by key and reads
 * the settings anew at the end. Registering a phone and toggling are plain mutations that mark
 * both kinds of settings as outdated once they succeed.
 */
import { type CountryCode, type UserSettings } from '@crunvo/records';
import { type QueryClient, type QueryKey, skipToken, useMutation, useQuery } from '@tanstack/react-query';

import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

import { useChange } from '../changes';
import { useCustomer } from '../useCustomer';
import {
  fetchUserSettings,
  getNotificationsSettings,
  postUserSettings,
  putUserSettings,
  sendFCMToken,
  subscribeToTopic,
  toggleNotifications,
} from './requests';

const hour = 60 * 60 * 1000;

/**
 * The country code comes last, so that [uid, 'userSettings'] alone matches the settings of every
 * country.
 */
const userSettingsKey = (uid: string | undefined, code: CountryCode | undefined) =>
  [uid, 'userSettings', code] as const;
const notificationsSettingsKey = (uid: string | undefined) => [uid, 'notificationsSettings'] as const;

export function useFetchUserSettings() {
  const { uid, isRegistered } = useCustomer();
  const code = useCountriesStore((state) => state.selectedCountry?.code);
  return useQuery({
    queryKey: userSettingsKey(uid, code),
    queryFn: fetchUserSettings,
    enabled: isRegistered,
    staleTime: hour,
    meta: { failure: ['Fetch user settings', 'Settings service hooks'] },
  });
}

/** What is written, for which country, and where it stands in the cache. */
function useSettingsOf(otherCountryId?: number) {
  const { uid } = useCustomer();
  const country = useCountriesStore(orDefaultCountry);
  return {
    key: userSettingsKey(uid, country.code),
    countryId: otherCountryId ?? country.id,
    code: country.code,
  };
}

export function usePostUserSettings(otherCountryId?: number) {
  const { key, countryId, code } = useSettingsOf(otherCountryId);
  // Nothing is shown ahead here: the new settings appear with the read that follows. With the same
  // key as a PUT, the two share a scope and run one after the other.
  return useChange({ send: (values: UserSettings) => postUserSettings(values, countryId, code), key });
}

/** The choice stands in place of the whole record, also where none was read yet. */
function showChoice(cache: QueryClient, key: QueryKey, choice: UserSettings) {
  // May be null, when the back end knew no phone. changeCached would pass over such an entry,
  // which is why the choice is written directly.
  const before = cache.getQueryData<UserSettings | null>(key);
  cache.setQueryData(key, choice);
  // If the entry has left the cache meanwhile, the updater returns undefined and setQueryData
  // creates nothing.
  return () => void cache.setQueryData<UserSettings | null>(key, (current) => current && before);
}

export function usePutUserSettings(otherCountryId?: number) {
  const { key, countryId, code } = useSettingsOf(otherCountryId);
  return useChange({
    send: (values: UserSettings) => putUserSettings(values, countryId, code),
    key,
    // Only these two fields enter the cache, whatever else the given values carry.
    showAtOnce: (cache, { uid, settings }) => showChoice(cache, key, { uid, settings }),
  });
}

export function useFetchNotificationsSettings() {
  const { uid, isRegistered } = useCustomer();
  return useQuery({
    queryKey: notificationsSettingsKey(uid),
    queryFn: uid ? () => getNotificationsSettings(uid) : skipToken,
    enabled: isRegistered,
    meta: { failure: ['Fetch notifications settings', 'Notifications service hooks'] },
  });
}

/** After any of these changes the customer's settings are read anew. */
const useNotificationsChange = <Variables extends { uid: string }, Reply>(
  send: (variables: Variables) => Promise<Reply>,
) =>
  useMutation({
    mutationFn: send,
    // The uid comes from what was sent, so the right entries are renewed even if another customer
    // has signed in since.
    onSuccess: (_reply, { uid }, _begun, { client }) => {
      void client.invalidateQueries({ queryKey: [uid, 'userSettings'] });
      // Returned, so the mutation stays pending until this read has ended; the one above is not
      // waited for.
      return client.invalidateQueries({ queryKey: notificationsSettingsKey(uid) });
    },
  });

export const useSendFCMToken = () => useNotificationsChange(sendFCMToken);
export const useToggleNotifications = () => useNotificationsChange(toggleNotifications);
/**
 * Changes no cached settings, and takes a uid that may be undefined, which subscribeToTopic then
 * refuses.
 */
export const useSubscribeToTopic = () => useMutation({ mutationFn: subscribeToTopic });
