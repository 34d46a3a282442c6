import { type SegmentClient, useSetupAnalytics } from '@/analytics';

import { useSetupShoppingCart } from './useSetupShoppingCart';

/** Connects the app with the commerce platform: the cart first, then the events. */
export function useSetupTessal(onSegmentClient?: (client?: SegmentClient) => void): void {
  useSetupShoppingCart();
  useSetupAnalytics(onSegmentClient);
}
