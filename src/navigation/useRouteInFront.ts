import { useSyncExternalStore } from 'react';

import { navigationRef } from './navigationRef';

/** The name of the screen that the customer sees, for code outside the screens. */
export const useRouteInFront = () =>
  useSyncExternalStore(
    (onChange) => navigationRef.addListener('state', onChange),
    () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined),
  );
