import { setStepsOfScreens } from '@/platform/backButton';

import { navigationRef } from './navigationRef';

interface Route {
  key?: string;
  state?: State;
}

interface State {
  index?: number;
  /** Only tabs have one: the way through them. */
  history?: readonly Route[];
  routes: readonly Route[];
}

/** How often the customer could go back before they would leave the app. */
function countSteps({ index = 0, history, routes }: State): number {
  const passed = history
    ? routes.filter(({ key }) => history.some((step) => step.key === key))
    : routes.slice(0, index + 1);
  return passed.reduce((steps, { state }) => steps + 1 + (state ? countSteps(state) : 0), -1);
}

const goBack = () => navigationRef.canGoBack() && navigationRef.goBack();

/** A browser has to know of each step, to take it when the customer presses Back. */
export const reportStepsBack = () =>
  setStepsOfScreens(countSteps(navigationRef.getRootState() as State), goBack);
