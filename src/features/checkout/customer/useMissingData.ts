import { type User } from '@crunvo/records';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { getUserDefaultValuesHelper } from '@/components/global/forms';
import { useRouteParams } from '@/navigation/useRouteParams';
import { outlast } from '@/services/outages';
import { useCustomer } from '@/services/useCustomer';
import { useReadUser } from '@/services/users/hooks';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { showError } from '@/stores/useGlobalStore';
import { isUserCompletelyRegisteredUtility } from '@/utils/customers';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

/** Gives the way on from here, which only those take who are still here. */
export function useGoOn(): () => void {
  const navigation = useNavigation();
  const { onSucceed } = useRouteParams('AdditionalUserInfo');
  const { isRegistered } = useCustomer();
  return () => {
    if (!navigation.isFocused()) return;
    if (onSucceed) onSucceed();
    // What has gone into a profile isn't asked again on the way back. Others may still correct it.
    else if (isRegistered) navigation.dispatch(StackActions.replace('Checkout'));
    else navigation.navigate('Checkout');
  };
}

/** Reads whose data are incomplete. Whoever lacks nothing is led on. */
export function useMissingData(): { isAsked: boolean; profile?: User } {
  const { isRegistered } = useCustomer();
  const { code } = useCountriesStore(orDefaultCountry);
  const navigation = useNavigation();
  const readUser = useReadUser();
  const goOn = useGoOn();
  // As it was when the customer came: a change shows in the cache before the back end has taken it.
  const [found, setFound] = useState<{ profile?: User }>();

  const read = useEffectEvent((isWanted: () => boolean) =>
    outlast(readUser, isWanted).then(
      (profile) => {
        if (!isWanted()) return;
        if (!profile || !isUserCompletelyRegisteredUtility(profile)) return setFound({ profile });
        useCheckoutStore.getState().setUserFormValues(getUserDefaultValuesHelper(code, profile));
        goOn();
      },
      (failure) => {
        if (!isWanted()) return;
        notify(failure, 'Read profile', 'Additional user info');
        showError({ description: getFailureText(failure) });
        navigation.goBack();
      },
    ),
  );
  useEffect(() => {
    if (!isRegistered) return;
    let isHere = true;
    void read(() => isHere);
    return () => {
      isHere = false;
    };
  }, [isRegistered]);

  return { isAsked: !isRegistered || found !== undefined, ...found };
}
