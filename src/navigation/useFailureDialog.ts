import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { type ErrorMessageContent, useGlobalStore } from '@/stores/useGlobalStore';

/** Covers a screen whose content couldn't be read, until it can be, or the customer goes back. */
export function useFailureDialog(
  hasFailed: boolean,
  refetch: () => Promise<unknown>,
  content: Pick<ErrorMessageContent, 'description' | 'buttonMainText'>,
): void {
  const navigation = useNavigation();
  const open = useEffectEvent(() => {
    const { setMessageError } = useGlobalStore.getState();
    setMessageError({
      show: true,
      errorMessage: {
        ...content,
        onPressMainButton: navigation.goBack,
        onPressTryAgain: () => void refetch(),
      },
    });
    return () => setMessageError({ show: false, errorMessage: {} });
  });
  useEffect(() => (hasFailed ? open() : undefined), [hasFailed]);
}
