import { useEffect } from 'react';

import { followLinks } from '@/platform/links';
import { isSignInWithEmailLink } from '@/services/identity/email';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { navigationRef } from '../navigationRef';

/** Whether a link comes from a sign-in mail. */
export const isSignInLink = (link: string) => link.includes('magic-link') && isSignInWithEmailLink(link);

/** Opens the links of sign-in mails, as soon as there are screens. */
export function useDynamicLinkListener(): void {
  useEffect(() => {
    let waitingLink: string | undefined;
    const open = () => {
      if (!waitingLink || !useGlobalStore.getState().isNavigationReady) return;
      navigationRef.navigate('LoginConfirmation', { emailLink: waitingLink });
      waitingLink = undefined;
    };

    const endWaiting = useGlobalStore.subscribe(open);
    const endLinks = followLinks((link) => {
      if (!isSignInLink(link)) return;
      waitingLink = link;
      open();
    });
    return () => {
      endWaiting();
      endLinks();
    };
  }, []);
}
