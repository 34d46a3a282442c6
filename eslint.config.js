/**
 * Sets the lint rules of the whole repository, above all who may import from whom. The list of
 * floors is turned into import zones, each of which forbids a target folder to import from certain
 * others. Further zones keep the app, the packages and the sandbox apart. The exported list starts
 * from Expo's rules and adds blocks for everything, for TypeScript, for the app's sources and for
 * scripts that run in Node.
 */
const { defineConfig, globalIgnores } = require('eslint/config');
const expoConfig = require('eslint-config-expo/flat');

/** The floors of the house, top first: a folder imports only from floors below its own. */
const floors = [
  'src/app',
  'src/features',
  'src/navigation',
  'src/components/global',
  'src/listeners',
  'src/services',
  'src/analytics',
  'src/stores',
  'src/builders',
  'src/styles',
  'src/utils',
  'src/platform',
  'src/config',
  'src/i18n',
  'src/assets',
];

/**
 * The top floor is left out, as nothing lies above it. That shifts the index by one, so `above`
 * points at the floor just over the current one. For `src/navigation` it is 1, and `slice(0, 2)`
 * forbids `src/app` and `src/features`. A new floor only needs its right place in the list.
 */
const importDirections = [
  ...floors.slice(1).map((floor, above) => ({
    target: `./${floor}`,
    from: floors.slice(0, above + 1).map((upper) => `./${upper}`),
    message: 'This floor lies above: hand a function down or let the upper floor subscribe.',
  })),
  {
    // Tests also play the outside world.
    target: ['features', 'navigation', 'components'].map(
      (floor) => `./src/${floor}/**/!(*.test|*.fixture).{ts,tsx}`,
    ),
    from: ['./src/platform/identity', './src/platform/socialSignIn'],
    message: 'Signing in and out goes through `src/services/identity`, whose failures customers can read.',
  },
  { target: './src', from: './sandbox', message: 'The app reaches the sandbox over the network only.' },
  { target: './packages', from: ['./src', './sandbox'], message: 'Packages import only packages.' },
  { target: './sandbox', from: './src', message: 'The sandbox imports only packages.' },
];

// Later blocks win over earlier ones for the files they match. Ignored paths stand in an entry of
// their own, which makes them count for every block.
module.exports = defineConfig([
  globalIgnores(['dist', 'android', 'ios', '.expo', 'sandbox/.state', 'e2e/.results']),
  expoConfig,
  {
    rules: {
      'import/no-restricted-paths': ['error', { zones: importDirections }],
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-named-as-default-member': 'off',
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', 'parent', 'sibling', 'index'],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          'newlines-between': 'ignore',
          alphabetize: { order: 'asc', caseInsensitive: true, orderImportKind: 'ignore' },
        },
      ],
      eqeqeq: 'error',
    },
  },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true, argsIgnorePattern: '^_' }],
      // A constant and the type of its values may share one name.
      '@typescript-eslint/no-redeclare': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/builders/**', '**/mocks.ts', '**/*.test.*', '**/*.fixture.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: ['@/builders', '@/builders/*', '**/mocks'],
              message: 'Sample records would get into every build: load them as `shouldMock` describes.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['scripts/**', 'e2e/**', 'sandbox/**', '*.config.js', 'src/plugins/**'],
    languageOptions: { globals: require('globals').node },
  },
]);
