import { useEffect } from 'react';

import { followLinks } from '@/platform/links';
import { isSignInWithEmailLink } from '@/services/identity/email';
import { hasOrderInHand, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { navigationRef } from '../navigationRef';

/** Whether a link comes from a sign-in mail. */
export const isSignInLink = (link: string) => link.includes('magic-link') && isSignInWithEmailLink(link);

/** Opens the links of sign-in mails, as soon as there are screens, and no order that is being sent or paid. */
export function useDynamicLinkListener(): void {
  useEffect(() => {
    let waitingLink: string | undefined;
    const open = () => {
      if (!waitingLink || !useGlobalStore.getState().isNavigationReady) return;
      if (hasOrderInHand(useCheckoutStore.getState())) return;
      navigationRef.navigate('LoginConfirmation', { emailLink: waitingLink });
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
