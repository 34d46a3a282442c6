/** Expo's tools work offline, and what asks the network all the same finds its door closed. */
export const offline = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_GIT_STATUS: '1',
  HTTPS_PROXY: 'http://localhost:9',
};
