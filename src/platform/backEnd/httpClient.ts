import { create } from 'axios';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';

/**
 * The one client of the commerce platform's back end. Replies and failures pass through unchanged: no
 * retry, no second attempt with a fresh token, no reworded message.
 */
export const httpClient = create({
  baseURL: settings.API_URL,
  timeout: CONSTANTS.API.DEFAULT_REQUEST_TIMEOUT,
  // The client's own encoding leaves some signs as they are, and writes a blank as "+".
  paramsSerializer: { encode: encodeURIComponent },
  headers: {
    Platform: CONSTANTS.GENERAL.PLATFORM,
    account: String(CONSTANTS.TESSAL.ACCOUNT_ID),
  },
});
