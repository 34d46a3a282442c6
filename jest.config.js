// Expo's own fetch needs a phone; without it, tests reach a sandbox with Node's.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const ignored = ['/node_modules/', '/dist/', '/e2e/'];

/** Two worlds: what runs on the phone, and what runs in plain Node. `--selectProjects app` picks one. */
module.exports = {
  // The tests share the machine with the other checks of `npm test`.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      testMatch: ['<rootDir>/src/**/*.test.ts', '<rootDir>/src/**/*.test.tsx'],
      testPathIgnorePatterns: ignored,
      setupFilesAfterEnv: ['<rootDir>/scripts/support/patientTests.ts'],
      moduleNameMapper: {
        '^@/(.*)$': '<rootDir>/src/$1',
        // Animations run without the phone's own thread.
        '^react-native-worklets$': 'react-native-worklets/src/mock',
        // Without a phone, texts are kept in memory.
        '^@react-native-async-storage/async-storage$':
          '@react-native-async-storage/async-storage/jest/async-storage-mock',
      },
    },
    {
      displayName: 'sandbox',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/sandbox/**/*.test.ts', '<rootDir>/packages/**/*.test.ts'],
      testPathIgnorePatterns: ignored,
      transform: {
        '\\.[jt]s$': [
          'babel-jest',
          { presets: ['babel-preset-expo'], caller: { name: 'jest', isServer: true } },
        ],
      },
      // Published as ES modules only.
      transformIgnorePatterns: ['/node_modules/(?!(jose|cookie)/)'],
    },
  ],
};
