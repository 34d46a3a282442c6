import { lazy } from 'react';

/** The browser's player is larger than the rest of the app: the first screen doesn't wait for it. */
export const Player = lazy(() => import('./browserPlayer'));
