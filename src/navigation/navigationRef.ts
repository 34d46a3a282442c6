import { createNavigationContainerRef } from '@react-navigation/native';

import { type Routes } from './routes';

/** For code outside the screens; usable once `isNavigationReady` of the global store is true. */
export const navigationRef = createNavigationContainerRef<Routes>();
