/*
 * Works out which switches the privacy page shows and carries out their changes. The country
 * decides between one switch per policy and the two for push and email. Both kinds go through
 * change, which does nothing until the customer and the device settings are known, and which turns
 * a failure into a toast. The back end is told first and analytics after it, so analytics hears
 * only of choices that were saved.
 */
import { type Settings } from '@crunvo/records';
import Toast from 'react-native-toast-message';

import {
  setCustomUserAttributesBraze,
  setEmailNotificationSubscriptionType,
  setPushNotificationSubscriptionType,
} from '@/analytics';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { ECUADOR } from '@/config/countries';
import { t } from '@/i18n';
import { useFetchUserSettings, usePutUserSettings } from '@/services/devices/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useFetchCurrentPrivacyPolicies, useFetchUser, usePutUser } from '@/services/users/hooks';
import { isStillHere } from '@/stores/useAuthStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

import { createUserPrivacyPoliciesIndex } from '../../account/consents/userPrivacyPolicies';

/** The policy about promotions: the only one that also switches them. */
const subscriptionId = 2;

/**
 * One row of the page. onPress takes no value: it asks for the opposite of what was known when the
 * list was built.
 */
export interface PrivacySwitch {
  text: string;
  isOn: boolean;
  onPress: () => void;
}

/**
 * The subscription and the attribute record the same choice, so they are set together.
 */
function tellPushChoice(isOn: boolean): void {
  setPushNotificationSubscriptionType(isOn);
  setCustomUserAttributesBraze({ push_notifications_accepted: isOn });
}

function tellEmailChoice(isOn: boolean): void {
  setEmailNotificationSubscriptionType(isOn);
  setCustomUserAttributesBraze({ email_notifications_accepted: isOn });
}

/** What the customer allows: in Ecuador each policy by itself, elsewhere the two ways to hear of promotions. */
export function usePrivacySettings() {
  const { uid } = useCustomer();
  const { id: countryId, code } = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const { data: policies = [] } = useFetchCurrentPrivacyPolicies();
  const { data: ofDevice, isFetching } = useFetchUserSettings();
  const { mutateAsync: putUser } = usePutUser();
  const { mutateAsync: putUserSettings } = usePutUserSettings();
  const { running, run } = useOneAtATime<'change'>();

  // Both are undefined until the device settings arrive. A saved false counts as known, hence the
  // comparison with undefined below.
  const { emailNotifications, pushNotifications }: Partial<Settings> = ofDevice?.settings ?? {};
  const isReady = uid !== undefined && emailNotifications !== undefined && pushNotifications !== undefined;

  const change = (work: (uid: string, settings: Settings) => Promise<void>) => {
    if (!isReady) return;
    run('change', () =>
      work(uid, { emailNotifications, pushNotifications }).catch(() => {
        // The customer may have changed while the request ran, and the message is not for the next
        // one.
        if (isStillHere(uid)) Toast.show({ type: 'error', text1: t('errors.user.onUpdate') });
      }),
    );
  };

  const switchNotifications = (name: keyof Settings, tellChoice: (isOn: boolean) => void) =>
    change(async (uid, settings) => {
      const isOn = !settings[name];
      // Both settings are sent, not just the touched one: from email true and push false, a touch
      // on push sends true and true.
      await putUserSettings({ uid, settings: { ...settings, [name]: isOn } });
      if (isStillHere(uid)) tellChoice(isOn);
    });

  // Indexed by policy id, so that switchPolicy can replace one entry and still send the whole
  // list: with 1 on and 2 off, touching 2 sends both as on.
  const choices = createUserPrivacyPoliciesIndex(profile?.privacyPolicies, policies);
  const switchPolicy = (id: number, isActive: boolean) =>
    change(async (uid) => {
      // isReady says nothing about the profile. Throwing here ends in the toast of change, before
      // an update without a name is sent.
      if (!profile) throw new Error('The profile is not there yet');
      await putUser({
        name: profile.name,
        lastname: profile.lastname,
        country: { id: countryId },
        privacyPolicies: Object.values({ ...choices, [id]: { id, isActive } }),
        active: true,
      });
      // Other policies are done at this point. Policy 2 goes on to give email and push its own
      // value.
      if (id !== subscriptionId || !isStillHere(uid)) return;
      await putUserSettings({ uid, settings: { emailNotifications: isActive, pushNotifications: isActive } });
      if (!isStillHere(uid)) return;
      tellPushChoice(isActive);
      tellEmailChoice(isActive);
    });

  const ofPolicies = (): PrivacySwitch[] =>
    policies.map(({ id, description }) => {
      // A policy without a recorded answer counts as off, so its first touch accepts it.
      const isOn = choices[id]?.isActive ?? false;
      return { text: description, isOn, onPress: () => switchPolicy(id, !isOn) };
    });
  const ofNotifications = (): PrivacySwitch[] => [
    {
      text: t('profile.labelSendNotifications'),
      isOn: pushNotifications ?? false,
      onPress: () => switchNotifications('pushNotifications', tellPushChoice),
    },
    {
      text: t('profile.labelEmailNews'),
      isOn: emailNotifications ?? false,
      onPress: () => switchNotifications('emailNotifications', tellEmailChoice),
    },
  ];
  // A refetch blocks the switches too, since the next change is worked out from the settings it
  // brings.
  return {
    switches: code === ECUADOR.code ? ofPolicies() : ofNotifications(),
    isDisabled: !isReady || isFetching || running !== undefined,
  };
}
