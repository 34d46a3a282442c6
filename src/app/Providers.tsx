/*
 * Wraps the app in the query cache and the hosts, and ties the cache to the phone's foreground
 * state and to the repeating of failed reads.
 */
import { focusManager, QueryClientProvider } from '@tanstack/react-query';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { AppState, Platform } from 'react-native';

import { repeatFailedReads } from '@/services/outages';
import { buildQueryClient } from '@/services/queryClient';

import { Hosts } from './Hosts';

/** The browser tells the cache by itself that the customer is back; a phone has to. */
function useFocusOfPhone() {
  useEffect(() => {
    // No listener is added here, so there is nothing to clean up either.
    if (Platform.OS === 'web') return;
    const subscription = AppState.addEventListener('change', (state) =>
      focusManager.setFocused(state === 'active'),
    );
    return () => subscription.remove();
  }, []);
}

export function Providers({ children }: PropsWithChildren) {
  // The function is passed uncalled: React uses it for the initial state, and later renders keep
  // the same client and its cache.
  const [queryClient] = useState(buildQueryClient);
  useFocusOfPhone();
  // What repeatFailedReads returns becomes the effect's cleanup.
  useEffect(() => repeatFailedReads(queryClient), [queryClient]);
  return (
    <QueryClientProvider client={queryClient}>
      <Hosts>{children}</Hosts>
    </QueryClientProvider>
  );
}
