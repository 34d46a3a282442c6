import { StackActions, useNavigation } from '@react-navigation/native';

import { useRouteParams } from '@/navigation/useRouteParams';

import { serveAt } from '../map/serveAt';

/** The ways out of the form: how many of the screens that led here close with it. */
export function useLeaveForm() {
  const navigation = useNavigation();
  const { method, comingFrom, location, showOmit, shouldPopOut, shouldGoBack } = useRouteParams('NewAddress');
  const closesWayHere = shouldPopOut || (method !== 'PUT' && !shouldGoBack);

  const leave = (screens: number) => {
    // Whoever has gone elsewhere meanwhile stays there.
    if (!navigation.isFocused()) return;
    if (closesWayHere) navigation.dispatch(StackActions.pop(screens));
    else navigation.goBack();
  };

  return {
    goBack: () => navigation.isFocused() && navigation.goBack(),
    /** Back to where the customer wanted an address. From the checkout, a list of addresses may lie between. */
    leaveWithNew: (hadAddresses: boolean) => leave(hadAddresses && comingFrom === 'Checkout' ? 4 : 3),
    /** Without an address. The point on the map is enough for those who may leave its details for later. */
    close: () => {
      if (showOmit && location) serveAt(location);
      leave(4);
    },
  };
}
