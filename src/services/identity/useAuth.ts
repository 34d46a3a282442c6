import { getSignInMethodsForEmail, signOut, undoSignIn } from '@/platform/identity';
import { useAuthStore } from '@/stores/useAuthStore';

import { authStateChangeHandler, signInAnonymously } from './currentIdentity';
import {
  isSignInWithEmailLink,
  registerWithEmailAndPassword,
  sendPasswordResetEmail,
  sendSignInLinkToEmail,
  signInWithEmailAndPassword,
  signInWithEmailLink,
} from './email';
import {
  linkFacebookAccount,
  linkGoogleAccount,
  linkPhoneAccount,
  unlinkFacebookAccount,
  unlinkGoogleAccount,
  verifyPhoneNumber,
} from './links';
import { signInWithApple, signInWithFacebook, signInWithGoogle } from './socialSignIn';

const { setAnonymousUid, reset: resetAuthStore } = useAuthStore.getState();

const auth = {
  signInWithEmailAndPassword,
  registerWithEmailAndPassword,
  sendSignInLinkToEmail,
  isSignInWithEmailLink,
  signInWithEmailLink,
  getSignInMethodsForEmail,
  signInAnonymously,
  sendPasswordResetEmail,
  signInWithGoogle,
  signInWithFacebook,
  signInWithApple,
  linkGoogleAccount,
  unlinkGoogleAccount,
  linkFacebookAccount,
  unlinkFacebookAccount,
  verifyPhoneNumber,
  linkPhoneAccount,
  signOut,
  undoSignIn,
  authStateChangeHandler,
  setAnonymousUid,
  resetAuthStore,
};

/**
 * Every way in and out of an account. What fails says so in words that can be shown as they are. None of these
 * changes what the stores know of the customer: that follows when the identity service reports it.
 */
export const useAuth = () => auth;
