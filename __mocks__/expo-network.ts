/** Without a phone, a network comes back only when a test says so. */
export const addNetworkStateListener = jest.fn(() => ({ remove: () => {} }));
