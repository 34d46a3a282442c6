// Expo compiles this file only; what it imports is TypeScript, too.
import 'tsx/cjs';

import { name, version } from './package.json';
import { applicationId, type BaseConfig, config } from './src/config/build';
import { getEmbeddedSettings } from './src/config/build/embeddedSettings';
import { getSetting } from './src/config/build/environment';
import { getUpdates } from './src/config/build/updates';
import { VERSION_CODE } from './src/config/versionCode';
import { withNotificationIcon } from './src/plugins/withNotificationIcon';

const brandRed = '#e6002a';
const settings = getEmbeddedSettings();
const image = (file: string) => `./src/assets/images/${file}`;

const base: BaseConfig = {
  name: 'Crunvo',
  slug: name,
  version,
  orientation: 'portrait',
  icon: image('icon.png'),
  primaryColor: brandRed,
  runtimeVersion: { policy: 'appVersion' },
  updates: getUpdates(),
  android: {
    versionCode: VERSION_CODE,
    adaptiveIcon: {
      foregroundImage: image('adaptive-icon.png'),
      monochromeImage: image('adaptive-icon.png'),
      backgroundColor: brandRed,
    },
    permissions: ['android.permission.POST_NOTIFICATIONS'],
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  ios: {
    buildNumber: String(VERSION_CODE),
    // Android names each word that our scheme may open; see the link filters.
    scheme: 'crunvo',
    userInterfaceStyle: 'light',
  },
  web: {
    bundler: 'metro',
    output: 'single',
    lang: 'es',
    themeColor: brandRed,
    favicon: image('favicon.png'),
  },
  experiments: { reactCompiler: true },
  plugins: [
    ['expo-splash-screen', { image: image('splash.png'), imageWidth: 180, backgroundColor: brandRed }],
    withNotificationIcon,
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Con tu ubicación encontramos el restaurante más cercano y llevamos tu pedido a la puerta correcta.',
        // Only customers who want news of restaurants nearby are asked for it.
        locationAlwaysAndWhenInUsePermission:
          'Con tu ubicación todo el tiempo te avisamos de promociones en los restaurantes cercanos, incluso con la app cerrada.',
        isAndroidBackgroundLocationEnabled: true,
        isAndroidForegroundServiceEnabled: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: settings.GOOGLE_MAPS_KEY, iosGoogleMapsApiKey: settings.GOOGLE_MAPS_KEY },
    ],
    // Keeps secrets out of Android's backups: no other phone could read them.
    ['expo-secure-store', { faceIDPermission: false }],
  ],
  extra: {
    settings,
    identity: {
      applicationId,
      iosBundleId: getSetting('IOS_BUNDLE_ID'),
      packageName: name,
      packageVersion: version,
    },
    // We use no router of Expo's. Unless told, its tools guess this folder, and say so at every start.
    router: { root: 'src/app' },
  },
};

export default config({ config: base });
