import * as core from 'firebase/app';

import { settings } from '@/config/settings';

import { getCurrentUser, getIdToken, onIdentityChange } from '../identity';

type TokenListener = (token: string | null) => void;

const ends = new Map<TokenListener, () => void>();

/** What Google's databases ask of Google's accounts. */
const accounts = {
  getUid: () => getCurrentUser()?.uid ?? null,
  async getToken() {
    const accessToken = await getIdToken();
    return accessToken ? { accessToken } : null;
  },
  // The databases wait for the first word, so there is one even when no token can be had.
  addAuthTokenListener: (listener: TokenListener) =>
    void ends.set(
      listener,
      onIdentityChange(async (user) => listener((user && (await getIdToken().catch(() => null))) ?? null)),
    ),
  removeAuthTokenListener: (listener: TokenListener) => ends.get(listener)?.(),
};

// The package of Google's accounts registers itself in this way. Its types keep quiet about it.
const { _registerComponent: register } = core as unknown as Record<string, (component: object) => void>;
register?.({ name: 'auth-internal', type: 'PRIVATE', instanceFactory: () => accounts });

/** The Firebase project that a build's settings name. Builds without one hold nothing of this file. */
export const firebaseApp = core.initializeApp({
  apiKey: settings.FIREBASE_API_KEY,
  projectId: settings.FIREBASE_PROJECT_ID,
  databaseURL: settings.FIREBASE_DATABASE_URL,
});
