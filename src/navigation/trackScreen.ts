import { usageRecorder } from '@/platform/eventSinks';

import { navigationRef } from './navigationRef';

/** Begins a page of the usage recording whenever another screen has come to the front. */
export function createScreenTracker(): () => void {
  let trackedName: string | undefined;
  return () => {
    const name = navigationRef.getCurrentRoute()?.name;
    if (!name || name === trackedName) return;
    trackedName = name;
    usageRecorder.createPage(name).start();
  };
}
