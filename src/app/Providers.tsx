import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { focusManager, type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { AppState, Platform } from 'react-native';
import { MenuProvider } from 'react-native-popup-menu';

import { onConnected } from '@/platform/documents';
import { buildQueryClient } from '@/services/queryClient';

/** The browser tells the cache by itself that the customer is back; a phone has to. */
function useFocusOfPhone() {
  useEffect(() => {
    if (Platform.OS === 'web') return;
    const subscription = AppState.addEventListener('change', (state) =>
      focusManager.setFocused(state === 'active'),
    );
    return () => subscription.remove();
  }, []);
}

/** Whatever failed while the outside world was out of reach is read again as soon as it is back. */
function useSecondChance(cache: QueryClient) {
  useEffect(() => {
    const readAgain = () =>
      cache.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });
    return onConnected(() => void readAgain());
  }, [cache]);
}

export function Providers({ children }: PropsWithChildren) {
  const [queryClient] = useState(buildQueryClient);
  useFocusOfPhone();
  useSecondChance(queryClient);
  return (
    <QueryClientProvider client={queryClient}>
      <MenuProvider>
        <BottomSheetModalProvider>{children}</BottomSheetModalProvider>
      </MenuProvider>
    </QueryClientProvider>
  );
}
