const [app] = require('./jest.config').projects;

/** The doors that a Firebase project opens, as a build with one has them. `npm run test:firebase` starts what they need. */
module.exports = {
  ...app,
  displayName: 'firebase',
  testTimeout: 30_000,
  testMatch: [
    ...['identity', 'documents', 'liveValues'].map((door) => `<rootDir>/src/platform/${door}/*.test.ts`),
    '<rootDir>/src/platform/firebase/*.test.firebase.ts',
  ],
  testEnvironment: 'node',
  moduleFileExtensions: ['firebase.ts', 'ts', 'tsx', 'js', 'mjs', 'cjs', 'jsx', 'json', 'node'],
};
