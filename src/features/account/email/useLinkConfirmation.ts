import { CommonActions, StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import {
  LoginTypeVerificationAndMagicLinkSchema,
  useSchemaForm,
  useSubmission,
} from '@/components/global/forms';
import { CONSTANTS } from '@/config/constants';
import { useHold } from '@/navigation/heldScreens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { readText, removeText, writeText } from '@/platform/storage';
import { isForOtherAddress } from '@/services/identity/email';
import { useAuth } from '@/services/identity/useAuth';
import { isOutage } from '@/services/outages';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { getFailureText } from '@/utils/failures';

const { MAGIC_LINK_EMAIL } = CONSTANTS.STORAGE;

const successMs = 1000;

/** Where the last link was sent that was asked for on this phone. */
const readAddress = () => readText(MAGIC_LINK_EMAIL).catch(() => undefined);

interface Confirmation {
  status: 'idle' | 'loading' | 'success' | 'error';
  /** Whether the customer is asked for the address that the link was sent to. */
  isFormVisible?: boolean;
  errorMessage?: string;
  /** For a link that may still work. */
  canTryAgain?: boolean;
}

/** Signs the customer in by the link that has opened the app. Whoever asked for it on another phone says their address. */
export function useLinkConfirmation() {
  const { emailLink } = useRouteParams('LoginConfirmation');
  const { signInWithEmailLink } = useAuth();
  const navigation = useNavigation();
  const route = useRoute();
  const form = useSchemaForm(LoginTypeVerificationAndMagicLinkSchema, { defaultValues: { email: '' } });
  const [confirmation, setConfirmation] = useState<Confirmation>({ status: 'idle' });
  const { status, isFormVisible } = confirmation;
  const latestRun = useRef(0);

  // Nobody goes back out of a sign-in by accident. Whoever is asked for their address may be signed in already, by the
  // same mail, and is free to go.
  useHold(!isFormVisible && (status === 'idle' || status === 'loading'), ({ data: { action } }) => {
    // The screens of whoever was here before go at once: whichever way this one closes, it ends at the start.
    if (action.type === 'RESET')
      navigation.dispatch(CommonActions.reset({ index: 1, routes: [{ name: 'TabNavigator' }, route] }));
  });
  const goToStart = () => navigation.dispatch(StackActions.popToTop());

  const tellFailure = async (failure: Error) => {
    const errorMessage = getFailureText(failure, 'auth.signInConfirmation.title.error');
    if (!isForOtherAddress(failure))
      return setConfirmation({ status: 'error', errorMessage, canTryAgain: isOutage(failure.cause) });
    // Kept, it would be tried with every later link.
    await removeText(MAGIC_LINK_EMAIL).catch(() => {});
    setConfirmation({ status: 'error', isFormVisible: true });
    form.setError('email', { message: errorMessage });
  };

  const confirmSignIn = async (email: string) => {
    const run = ++latestRun.current;
    const { setLoading } = useGlobalStore.getState();
    setConfirmation({ status: 'loading' });
    setLoading({ show: true });
    try {
      await signInWithEmailLink(email, emailLink);
      await removeText(MAGIC_LINK_EMAIL).catch(() => {});
      if (run === latestRun.current) setConfirmation({ status: 'success' });
    } catch (failure) {
      if (run === latestRun.current) await tellFailure(failure as Error);
    } finally {
      if (run === latestRun.current) setLoading({ show: false });
    }
  };
  const begin = (email: string | undefined) => {
    if (email) void confirmSignIn(email);
    else setConfirmation({ status: 'idle', isFormVisible: true });
  };
  const { isBusy, submit } = useSubmission(form, async ({ email }) => {
    await writeText(MAGIC_LINK_EMAIL, email).catch(() => {});
    await confirmSignIn(email);
  });

  const follow = useEffectEvent(begin);
  useEffect(() => {
    let isOvertaken = false;
    void readAddress().then((email) => {
      if (!isOvertaken) follow(email);
    });
    return () => {
      isOvertaken = true;
    };
  }, [emailLink]);

  // What has opened over this screen meanwhile, such as the form for a new profile, would go along.
  const isInFront = useIsFocused();
  const leave = useEffectEvent(goToStart);
  useEffect(() => {
    if (status !== 'success' || !isInFront) return;
    const timer = setTimeout(() => leave(), successMs);
    return () => clearTimeout(timer);
  }, [status, isInFront]);

  return { ...confirmation, form, isBusy, submit, tryAgain: () => void readAddress().then(begin), goToStart };
}
