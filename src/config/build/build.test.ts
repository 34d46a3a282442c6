/*
 * Runs the real build tools in child processes and checks what they would put into the app.
 * Settings go in as environment variables; the Expo CLI gives back the configuration and the
 * native projects as JSON, and metro.config.js its values or warnings. Three builds are read once
 * before the tests and only looked at afterwards: production, staging, and one with a Firebase
 * project. Tests about refusals, warnings or single values start processes of their own.
 */
import { type ExpoConfig } from 'expo/config';
import { type AndroidConfig, type ExportedConfig } from 'expo/config-plugins';
import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { parseEnv, promisify } from 'node:util';

const run = promisify(execFile);

/** Runs a program of the build with the settings of `.env.example` and those given here. */
function runBuildTool(settings: Record<string, string>, ...command: string[]) {
  // The child gets this environment and nothing else, so a developer's own variables can't change
  // a result. EXPO_NO_DOTENV keeps the CLI from loading .env files, and EXPO_OFFLINE keeps it off
  // the network.
  const env = {
    ...settings,
    PATH: process.env.PATH,
    HOME: process.env.HOME,
    SETTINGS_FILE: 'none',
    EXPO_NO_DOTENV: '1',
    EXPO_OFFLINE: '1',
  };
  // The output may reach 16 MiB; beyond its limit execFile ends the child and rejects. It also
  // rejects when the child fails, with the error output in the message, which the tests of refused
  // builds read.
  return run(process.execPath, command, { env: env as never, maxBuffer: 2 ** 24 });
}

const ask = async (settings: Record<string, string>, ...question: string[]) =>
  (await runBuildTool(settings, ...question)).stdout;

/**
 * 'introspect' also works out the native files without writing them; 'public' is the configuration
 * that the app itself receives.
 */
const readConfig = async (type: 'introspect' | 'public', settings: Record<string, string>) =>
  JSON.parse(await ask(settings, 'node_modules/expo/bin/cli', 'config', '--type', type, '--json'));

/** The files that a build would generate. */
interface NativeProjects {
  android: {
    manifest: AndroidConfig.Manifest.AndroidManifest;
    gradleProperties: AndroidConfig.Properties.PropertiesItem[];
  };
  ios: Record<'entitlements' | 'expoPlist' | 'infoPlist', Record<string, unknown>>;
}
interface Build {
  plugins: ExpoConfig['plugins'];
  projects: NativeProjects;
}

/**
 * The same names that embeddedSettings requires of a production build; an address added there
 * belongs here, too.
 */
const addresses = Object.fromEntries(
  [
    'API',
    'IDENTITY',
    'LIVE_DATA',
    'EVENTS',
    'GOOGLE_WEB_SERVICES',
    'MERCADO_PAGO_API',
    'PLAY_STORE',
    'APP_STORE',
    'SIGN_IN_CONTINUE',
    'DE_UNA_LEGAL',
    'CONSUMER_AUTHORITY',
  ].map((name) => [`${name}_URL`, 'https://service.example']),
);

const project = {
  FIREBASE_PROJECT_ID: 'crunvo',
  FIREBASE_API_KEY: 'key',
  FIREBASE_DATABASE_URL: 'https://crunvo.example',
};

/**
 * Filled only after the tables of test.each have been read, which is why those tables name a build
 * by its key.
 */
const builds = {} as Record<'production' | 'staging' | 'project', Build>;

// Each build starts the Expo CLI, so they run side by side and get a minute instead of Jest's
// usual five seconds.
beforeAll(async () => {
  const build = async (settings: Record<string, string>): Promise<Build> => {
    const config: ExportedConfig = await readConfig('introspect', settings);
    return { plugins: config.plugins, projects: config._internal?.modResults };
  };
  // Staging is given an address for updates, so that finding them switched off further down is not
  // owed to a missing address.
  [builds.production, builds.staging, builds.project] = await Promise.all([
    build({ ENV: 'production', ...addresses }),
    build({ UPDATES_URL: 'https://updates.example' }),
    build(project),
  ]);
}, 60_000);

/**
 * Filters without data, such as the one that puts the app into the launcher, open no links and are
 * left out of the count.
 */
function getLinkFilters({ projects }: Build) {
  const activity = projects.android.manifest.manifest.application?.[0]?.activity?.[0];
  return (activity?.['intent-filter'] ?? []).filter(({ data }) => data);
}

/** As Android decides it: each of scheme, host and path has to suit one entry of a filter, not the same one. */
function findFilter(build: Build, link: string): number | undefined {
  const [, scheme, host, path] = link.match(/^(\w+):\/\/([^/]+)(.*)$/) ?? [];
  const position = getLinkFilters(build).findIndex(({ data = [] }) => {
    // Gathers one attribute from all entries of the filter; an entry without it adds nothing.
    const listed = (name: string) => data.flatMap(({ $ }) => $[`android:${name}`] ?? []);
    // A filter that lists no prefix takes every path. Other path attributes are not read here, so
    // a filter that used one would seem wider than it is.
    const prefixes = listed('pathPrefix');
    return (
      listed('scheme').includes(scheme ?? '') &&
      listed('host').includes(host ?? '') &&
      (prefixes.length === 0 || prefixes.some((prefix) => path?.startsWith(prefix)))
    );
  });
  // Counts from 1 in the order of the manifest, as the table below does.
  return position < 0 ? undefined : position + 1;
}

test.each([
  ['production', 'https://links.crunvo.example/magic-link?oobCode=1', 1],
  ['production', 'https://links-staging.crunvo.example/magic-link', undefined],
  ['staging', 'https://links-staging.crunvo.example/magic-link', 1],
  ['staging', 'https://links.crunvo.example/magic-link', undefined],
  ['staging', 'https://links-staging.crunvo.example/other', undefined],
  ['project', 'https://crunvo.firebaseapp.com/__/auth/links?link=1', 1],
  ['project', 'https://links-staging.crunvo.example/magic-link', undefined],
  ['production', 'https://ec.crunvo.example/product/12', 2],
  ['production', 'http://co.crunvo.example/launch', 3],
  ['production', 'https://cl.crunvo.example/shopping-cart', 4],
  ['production', 'https://ar.crunvo.example/coupons', 5],
  ['production', 'https://ve.crunvo.example/menu', 6],
  ['production', 'https://ec.crunvo.example/profile', undefined],
  ['production', 'https://elsewhere.example/product/12', undefined],
  ['production', 'crunvo://profile', 7],
  ['production', 'crunvo://shopping-cart', 7],
  ['production', 'crunvo://launch/googleusercontent?token=1', 7],
  ['production', 'crunvo://coupon/12', undefined],
  ['production', 'crunvo://paymentRedirect', undefined],
] as const)('on Android, a %s build opens %s by filter %s', (environment, link, filter) => {
  expect(findFilter(builds[environment], link)).toBe(filter);
});

test('Android is asked to verify the web domains, and has nothing to verify for our own scheme', () => {
  // In the same order as the table above: sign-in, five countries, own scheme. Verification asks
  // the web domain itself, and a scheme of one's own has none.
  const isVerified = getLinkFilters(builds.production).map(({ $ }) => $?.['android:autoVerify'] === 'true');
  expect(isVerified).toEqual([true, true, true, true, true, true, false]);
});

test.each([
  ['production', 'links.crunvo.example'],
  ['staging', 'links-staging.crunvo.example'],
  ['project', 'crunvo.firebaseapp.com'],
] as const)(
  'on iOS, a %s build is associated with %s and the five countries',
  (environment, signInDomain) => {
    const countries = ['ec', 'co', 'cl', 'ar', 've'].map((code) => `${code}.crunvo.example`);
    // The whole list is compared, order included: a Firebase project's domain takes the place of
    // the other sign-in domain and does not join it.
    expect(builds[environment].projects.ios.entitlements['com.apple.developer.associated-domains']).toEqual(
      [signInDomain, ...countries].map((domain) => `applinks:${domain}`),
    );
  },
);

test('plugins come in the order in which they rely on each other', () => {
  // A plugin stands in the list as its name or as a pair of name and options.
  const getNames = ({ plugins = [] }: Build) =>
    plugins.map((plugin) => (Array.isArray(plugin) ? plugin[0] : plugin));
  const names = [
    'expo-localization',
    'expo-file-system',
    'withPdfViewer',
    'withFirebase',
    'withFirebaseAuthentication',
    'withMercadoPago',
    'withLinkResolver',
    'expo-build-properties',
    'expo-tracking-transparency',
    'withoutForcedDarkMode',
    'withDynamicLinks',
    'withFacebook',
    'withBraze',
    'withPushNotifications',
    'withUpdateDeployment',
    'withGoogleSignIn',
    'withFullStory',
  ];
  // Only the first 17 are compared, and 16 in production, which goes without withGoogleSignIn;
  // plugins after them may change freely. A new one in between has to be added to the names and to
  // both numbers.
  expect(getNames(builds.staging).slice(0, 17)).toEqual(names);
  expect(getNames(builds.production).slice(0, 16)).toEqual(
    names.filter((name) => name !== 'withGoogleSignIn'),
  );
});

const defaults = Object.entries(parseEnv(readFileSync('.env.example', 'utf8')));

// Searches the generated projects as one text, so it doesn't matter which file a key ends up in.
// The sample values of staging must therefore not occur anywhere in a production build, not even
// as part of a longer value.
test('a production build has the production keys and none of staging', () => {
  const production = JSON.stringify(builds.production.projects);
  for (const [name, value = ''] of defaults) {
    if (name.endsWith('_PRODUCTION')) expect(production).toContain(value);
    if (name.endsWith('_STAGING')) expect(production).not.toContain(value);
  }
});

test('the app may ask for its position in the background, and iOS has a reason to show', () => {
  const { android, ios } = builds.production.projects;
  const permissions = android.manifest.manifest['uses-permission']?.map(({ $ }) => $['android:name']);
  expect(permissions).toContain('android.permission.ACCESS_BACKGROUND_LOCATION');
  // The permission for the background must not bring along the separate one for a foreground
  // service.
  expect(permissions).not.toContain('android.permission.FOREGROUND_SERVICE_LOCATION');
  expect(ios.infoPlist.NSLocationAlwaysAndWhenInUseUsageDescription).toMatch(/promociones/);
});

test.each([
  ['would ask the sandbox', { EVENTS_URL: '' }, 'needs EVENTS_URL:'],
  [
    'names half a Firebase project',
    { FIREBASE_PROJECT_ID: 'crunvo' },
    'needs FIREBASE_API_KEY, FIREBASE_DATABASE_URL:',
  ],
  [
    'leaves a Firebase project unnamed',
    { ...project, FIREBASE_PROJECT_ID: '' },
    'needs FIREBASE_PROJECT_ID:',
  ],
  [
    'would ask the emulators',
    {
      ...project,
      FIREBASE_DATABASE_URL: 'http://localhost:9000',
      FIREBASE_AUTH_EMULATOR_HOST: 'localhost:9099',
      FIRESTORE_EMULATOR_HOST: 'localhost:8080',
    },
    'takes no emulator: see FIREBASE_AUTH_EMULATOR_HOST, FIRESTORE_EMULATOR_HOST, FIREBASE_DATABASE_URL',
  ],
])('a production build that %s is refused, and says why', async (_name, settings, reason) => {
  // The cheaper 'public' is enough, because the settings are checked while the configuration is
  // being read.
  const build = readConfig('public', { ENV: 'production', ...addresses, ...settings });
  await expect(build).rejects.toThrow(reason);
});

test('a production build names the settings that have made-up values, and goes on', async () => {
  // Loading the Metro configuration is enough to bring up the warning, which goes to the error
  // output while the program ends normally.
  const readWarning = async (settings: Record<string, string>) =>
    (await runBuildTool(settings, 'metro.config.js')).stderr;
  const production = { ENV: 'production', ...addresses, GOOGLE_MAPS_KEY: 'real' };
  const [warning, ofProject, ofStaging] = await Promise.all(
    [production, { ...production, ...project }, {}].map(readWarning),
  );
  for (const name of ['MERCADO_PAGO_PUBLIC_KEY_CO', 'CUSTOMER_SERVICE_EMAIL_EC', 'SIGN_IN_LINK_DOMAIN'])
    expect(warning).toContain(name);
  // The addresses and the maps key were given, so they are not made up. The m flag lets $ find
  // _STAGING at the end of any line.
  expect(warning).not.toMatch(/GOOGLE_MAPS_KEY|_URL|_STAGING$|APP_USR/m);
  // With a project, the sign-in domain is derived from it and needs no setting.
  expect(ofProject).not.toContain('SIGN_IN_LINK_DOMAIN');
  // Staging must write nothing at all there, so a warning from any other source fails this as
  // well.
  expect(ofStaging).toBe('');
});

test('with a Firebase project, its code comes before that of the sandbox, and two addresses may stay open', async () => {
  const readExtensions = async (settings: Record<string, string>) =>
    JSON.parse(
      await ask(settings, '--print', 'JSON.stringify(require("./metro.config").resolver.sourceExts)'),
    ) as string[];
  // The two empty addresses are those that a build with a project may lack; without the project
  // this build would be refused.
  const production = { ENV: 'production', ...addresses, ...project, IDENTITY_URL: '', LIVE_DATA_URL: '' };
  const [withProject, without] = await Promise.all([production, {}].map(readExtensions));
  // Metro tries extensions in their order, so a file ending in .firebase.ts wins over its .ts
  // neighbour only from the first place.
  expect(withProject).toEqual(['firebase.ts', ...(without ?? [])]);
  expect(without).not.toContain('firebase.ts');
});

test('an upgrade of React Native leaves no older Android behind, which Google Play would refuse', () => {
  const versions = readFileSync('node_modules/react-native/gradle/libs.versions.toml', 'utf8');
  const present = builds.production.projects.android.gradleProperties;
  for (const name of ['compileSdk', 'targetSdk', 'buildTools']) {
    // Reads React Native's own list of versions: compileSdk there has to equal
    // android.compileSdkVersion here. A name that has vanished from the list gives undefined,
    // which matches no property.
    const value = versions.match(`${name} = "(.+)"`)?.[1];
    expect(present).toContainEqual({ type: 'property', key: `android.${name}Version`, value });
  }
});

test("messages carry the brand's mark, whoever shows them", () => {
  const marks = builds.project.projects.android.manifest.manifest.application?.[0]?.['meta-data']
    ?.map(({ $ }) => $)
    .filter((entry) => entry['android:name'].includes('default_notification'))
    .map((entry) => entry['android:resource']);
  const mark = ['@drawable/notification_icon', '@color/notification_accent'];
  // Icon and colour are expected twice, as two pairs of entries in the manifest.
  expect(marks).toEqual([...mark, ...mark]);
});

test('updates stay off while nothing can check their signature', () => {
  // Asks for an explicit false; a missing entry would fail, too.
  expect(builds.staging.projects.ios.expoPlist.EXUpdatesEnabled).toBe(false);
});

test('the app carries no key that only its build needs', async () => {
  const carried = JSON.stringify(await readConfig('public', {}));
  // Goes by the beginning of the name, so a build key with a new prefix has to be added here to be
  // checked.
  const buildKeys = defaults.filter(([name]) => /^(FACEBOOK|BRAZE|PUSH|FULLSTORY|UPDATES)_/.test(name));
  // Empty defaults are skipped, since any text contains the empty string.
  for (const [, value] of buildKeys) if (value) expect(carried).not.toContain(value);
});

test('a web build with other settings takes nothing from the cache of the last one', async () => {
  // Metro makes this version part of its cache keys, so a new version leaves the old entries
  // unused.
  const readCacheVersion = (API_URL: string) =>
    ask({ API_URL }, '--print', 'require("./metro.config").cacheVersion');
  const [one, same, other] = await Promise.all(
    ['https://one.example', 'https://one.example', ''].map(readCacheVersion),
  );
  // Equal settings have to give an equal version, or the cache would never serve twice.
  expect(one).toBe(same);
  expect(one).not.toBe(other);
});
