/** When the app was started. The entry reads this file first. */
export const launchTime = Date.now();
