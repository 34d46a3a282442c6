import { navigationRef } from '@/navigation/navigationRef';

/**
 * Opens a page on which the customer pays, above the present screen. Ends when the page is gone, however that came, and
 * says whether the provider itself has sent the customer back.
 */
export const visitProvider = (route: 'PlaceToPay' | 'PseWebView', url: string): Promise<boolean> =>
  new Promise((resolve, reject) => {
    if (!navigationRef.isReady()) return reject(new Error('No page can be opened'));
    navigationRef.navigate(route, { url, onLeave: resolve });
  });
