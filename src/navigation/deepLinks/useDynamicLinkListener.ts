import { useEffect } from 'react';
import Toast from 'react-native-toast-message';

import { t } from '@/i18n';
import { followLinks } from '@/platform/links';
import { isSignInWithEmailLink } from '@/services/identity/email';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { hasOrderInHand, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { isScreenHeld } from '../heldScreens';
import { navigationRef } from '../navigationRef';

/** Whether a link comes from a sign-in mail. */
export const isSignInLink = (link: string) => link.includes('magic-link') && isSignInWithEmailLink(link);

/**
 * Whoever completes their profile has mostly opened the mail again that brought them there. Its link can't be used
 * twice: followed later, it would only ask for an address.
 */
function leaveAside(): void {
  const step = hasAccount(useAuthStore.getState()) ? 'success' : 'loading';
  Toast.show({ type: 'info', text1: t(`auth.signInConfirmation.title.${step}`) });
}

/** Opens the links of sign-in mails, as soon as there are screens, and no order that is being sent or paid. */
export function useDynamicLinkListener(): void {
  useEffect(() => {
    let waitingLink: string | undefined;
    const open = () => {
      if (!waitingLink || !useGlobalStore.getState().isNavigationReady) return;
      if (hasOrderInHand(useCheckoutStore.getState())) return;
      if (isScreenHeld()) leaveAside();
      else navigationRef.navigate('LoginConfirmation', { emailLink: waitingLink });
      waitingLink = undefined;
    };

    const endings = [useGlobalStore.subscribe(open), useCheckoutStore.subscribe(open)];
    endings.push(
      followLinks((link) => {
        if (!isSignInLink(link)) return;
        waitingLink = link;
        open();
      }),
    );
    return () => endings.forEach((end) => end());
  }, []);
}
