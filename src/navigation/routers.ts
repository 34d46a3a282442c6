import { type NavigationAction, type NavigationState, type Router } from '@react-navigation/native';

import { tabs } from './tabs';

/** Where a call of `navigate` leads. */
interface Destination {
  name: string;
  params?: object;
}

const findTabOfScreen = (name: string) =>
  Object.entries(tabs).find(([, { screens }]) => screens.some(([screen]) => screen === name))?.[0];

/** Wherever the customer is, the name of a tab, or of a screen in it, leads there. */
function findTab(destination: Destination): Destination {
  const { name, params } = destination;
  if (name in tabs) return { name: 'TabNavigator', params: { screen: name, params } };
  const tab = findTabOfScreen(name);
  return tab ? findTab({ name: tab, params: { screen: name, params, initial: false } }) : destination;
}

/**
 * Makes `navigate` return to a screen that is open already, with its new params, so that no screen stands
 * in a stack twice.
 */
const returningRouter =
  (findDestination: (destination: Destination, routeNames: string[]) => Destination) =>
  <State extends NavigationState, Action extends NavigationAction>(
    router: Router<State, Action>,
  ): Partial<Router<State, Action>> => ({
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
      const destination = findDestination(action.payload as Destination, state.routeNames);
      const payload = { ...action.payload, ...destination, pop: true };
      return router.getStateForAction(state, { ...action, payload }, options);
    },
  });

export const tabStackRouter = returningRouter((destination) => destination);

export const rootRouter = returningRouter((destination, routeNames) =>
  routeNames.includes(destination.name) ? destination : findTab(destination),
);
