import { type ConfigPlugin } from 'expo/config-plugins';

import {
  withBraze,
  withDynamicLinks,
  withFacebook,
  withFirebase,
  withFullStory,
  withGoogleSignIn,
  withLinkResolver,
  withMercadoPago,
  withPdfViewer,
  withPushNotifications,
} from '../../plugins/outsideServices';
import { withFirebaseAuthentication } from '../../plugins/withFirebaseAuthentication';
import { withoutForcedDarkMode } from '../../plugins/withoutForcedDarkMode';
import { withUpdateDeployment } from '../../plugins/withUpdateDeployment';

import { getSetting, getSettingOfEnvironment, isProduction } from './environment';

/** A package of Expo's by its name, with its options, or a plugin of our own. */
export type Plugin = string | [name: string, options: object] | ConfigPlugin;

const pluginsOfAllBuilds = (): Plugin[] => [
  ['expo-localization', { supportedLocales: ['es', 'en'] }],
  'expo-file-system',
  withPdfViewer(),
  withFirebase(),
  withFirebaseAuthentication,
  withMercadoPago({
    colombia: getSetting('MERCADO_PAGO_PUBLIC_KEY_CO'),
    argentina: getSetting('MERCADO_PAGO_PUBLIC_KEY_AR'),
  }),
  withLinkResolver(),
  [
    'expo-build-properties',
    {
      // As React Native has them. Google Play takes no new app with an old target: both move with each upgrade.
      android: { compileSdkVersion: 36, targetSdkVersion: 36, buildToolsVersion: '36.0.0' },
      ios: { useFrameworks: 'static' },
    },
  ],
  [
    'expo-tracking-transparency',
    { userTrackingPermission: 'Los datos se utilizarán para ofrecerte anuncios personalizados.' },
  ],
  withoutForcedDarkMode,
];

const signInLinksOf = (environment: string) => `https://${getSetting(`SIGN_IN_LINK_DOMAIN_${environment}`)}`;

/** A Google client id as iOS wants it for a link that comes back from Google's pages. */
const reverseClientId = (id: string) => `com.googleusercontent.apps.${id}`;

function pluginsOfEnvironment(): Plugin[] {
  const stagingClientId = reverseClientId(getSetting('GOOGLE_STAGING_CLIENT_ID'));
  return [
    withDynamicLinks(isProduction() ? [''] : [signInLinksOf('PRODUCTION'), signInLinksOf('STAGING')]),
    withFacebook({
      id: getSettingOfEnvironment('FACEBOOK_APP_ID'),
      clientToken: getSettingOfEnvironment('FACEBOOK_CLIENT_TOKEN'),
      displayName: isProduction() ? 'Crunvo' : 'Crunvo Staging',
    }),
    withBraze({
      androidKey: getSettingOfEnvironment('BRAZE_ANDROID_KEY'),
      iosKey: getSettingOfEnvironment('BRAZE_IOS_KEY'),
      endpoint: getSetting('BRAZE_ENDPOINT'),
      senderId: getSettingOfEnvironment('PUSH_SENDER_ID'),
    }),
    withPushNotifications(stagingClientId),
    withUpdateDeployment({
      android: getSettingOfEnvironment('UPDATES_ANDROID_KEY'),
      ios: getSettingOfEnvironment('UPDATES_IOS_KEY'),
    }),
    ...(isProduction() ? [] : [withGoogleSignIn(stagingClientId)]),
    withFullStory({ version: '1.42.0', organisation: getSettingOfEnvironment('FULLSTORY_ORGANISATION') }),
  ];
}

/** In this order: where two write the same entry of a generated file, the earlier one has the last word. */
export const getPlugins = (): Plugin[] => [...pluginsOfAllBuilds(), ...pluginsOfEnvironment()];
