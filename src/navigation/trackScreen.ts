import { type NavigationContainerRef } from '@react-navigation/native';

import { usageRecorder } from '@/platform/eventSinks';

import { type Routes } from './routes';

let trackedName: string | undefined;

/** Begins a page of the usage recording whenever another screen comes to the front. */
export function trackScreen(navigation: Pick<NavigationContainerRef<Routes>, 'getCurrentRoute'>): void {
  const name = navigation.getCurrentRoute()?.name;
  if (!name || name === trackedName) return;
  trackedName = name;
  usageRecorder.createPage(name).start();
}
