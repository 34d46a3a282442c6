/*
 * Shows a button for each social provider that the app parameters enable, and links or unlinks
 * that account when it is pressed. A press goes through change, which hands the work to run under
 * the provider's name, so it shares the screen's lock with saving. Which accounts are linked is
 * kept in local state and read again after each attempt, and the texts and the next action follow
 * from it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Toast from 'react-native-toast-message';

import { Button } from '@/components/global/Button';
import { ProviderMark } from '@/components/global/ProviderMark';
import { t } from '@/i18n';
import { getLinkedProvidersHelper } from '@/services/identity/links';
import { useAuth } from '@/services/identity/useAuth';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { getFailureText } from '@/utils/failures';

import { useSignOut } from '../../account/useSignOut';
import { SectionTitle } from './SectionTitle';

/**
 * These names serve as task names for run, as marks for ProviderMark and as React keys, so they
 * have to match the task names that useEditProfile gives to useOneAtATime.
 */
type Provider = 'google' | 'facebook';

interface SocialNetworkButtonsProps {
  /** What runs on the screen: one thing at a time. */
  running: string | undefined;
  run: (task: Provider, work: () => Promise<void>) => void;
}

/** Lets the customer sign in through Google and Facebook, or no longer. */
export function SocialNetworkButtons({ running, run }: SocialNetworkButtonsProps) {
  // Until the app parameters are there, both flags are undefined and no button is drawn; the empty
  // object keeps the destructuring from throwing.
  const { withGoogle, withFacebook } =
    useAppParametersStore((state) => state.appParameters?.enabledLoginProviders) ?? {};
  const { linkGoogleAccount, unlinkGoogleAccount, linkFacebookAccount, unlinkFacebookAccount } = useAuth();
  const signOut = useSignOut();
  // The helper is passed uncalled, so React runs it for the first render only. Later changes reach
  // the screen through setLinked.
  const [linked, setLinked] = useState(getLinkedProvidersHelper);

  const change = (
    provider: Provider,
    link: () => Promise<void>,
    unlink: () => Promise<void>,
    isLinked: boolean,
  ) =>
    run(provider, async () => {
      try {
        // The count was taken before the unlinking. With Google as the single provider,
        // quantityProviders is 1 and the customer is signed out; with two, one way in remains and
        // the session goes on. Linking never signs out, since isLinked is false then.
        await (isLinked ? unlink : link)();
        // That was the only way in.
        if (isLinked && linked.quantityProviders === 1) await signOut();
      } catch (failure) {
        Toast.show({ type: 'error', text1: getFailureText(failure) });
      }
      // This runs after a failure too, so the buttons show what is really linked and not what was
      // attempted.
      setLinked(getLinkedProvidersHelper());
    });

  // "as const" keeps the providers and the translation keys as literal types, which ProviderMark,
  // t and the comparison with running can check.
  const buttons = [
    {
      provider: 'google',
      isOffered: withGoogle,
      text: linked.isGoogleLinked ? 'profile.unlinkGoogle' : 'profile.linkGoogle',
      onPress: () => change('google', linkGoogleAccount, unlinkGoogleAccount, linked.isGoogleLinked),
    },
    {
      provider: 'facebook',
      isOffered: withFacebook,
      text: linked.isFacebookLinked ? 'profile.unlinkFacebook' : 'profile.linkFacebook',
      onPress: () => change('facebook', linkFacebookAccount, unlinkFacebookAccount, linked.isFacebookLinked),
    },
  ] as const;

  return (
    <View style={styles.section}>
      <SectionTitle>{t('profile.socialMedia')}</SectionTitle>
      {buttons.map(
        ({ provider, isOffered, text, onPress }) =>
          isOffered && (
            <Button
              key={provider}
              viewStyle={styles.button}
              textStyle={styles.text}
              iconLeft={<ProviderMark name={provider} />}
              isLoading={running === provider}
              disabled={running !== undefined}
              onPress={onPress}
            >
              {t(text)}
            </Button>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: $space.m },
  button: {
    minHeight: 54,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  text: { color: $palette.textBlack },
});
