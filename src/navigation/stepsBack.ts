import { setStepsOfScreens } from '@/platform/backButton';

import { navigationRef } from './navigationRef';

interface State {
  index?: number;
  /** Only tabs have one: the way through them. */
  history?: readonly unknown[];
  routes: readonly { state?: State }[];
}

/** How often the customer could go back before they would leave the app. */
function countSteps({ index = 0, history, routes }: State): number {
  const inside = routes[index]?.state;
  return (history ? history.length - 1 : index) + (inside ? countSteps(inside) : 0);
}

const goBack = () => navigationRef.canGoBack() && navigationRef.goBack();

/** A browser has to know of each step, to take it when the customer presses Back. */
export const reportStepsBack = () =>
  setStepsOfScreens(countSteps(navigationRef.getRootState() as State), goBack);
