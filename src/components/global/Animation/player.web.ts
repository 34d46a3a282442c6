import { lazy } from 'react';

import { fetchPatiently } from '@/platform/fetchPatiently';

/** The browser's player is larger than the rest of the app: the first screen doesn't wait for it. */
export const Player = lazy(() => fetchPatiently(() => import('./browserPlayer')));
