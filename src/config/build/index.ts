import { type ExpoConfig } from 'expo/config';
import { existsSync } from 'node:fs';

import { getSetting } from './environment';
import { getAssociatedDomains, getIntentFilters } from './links';
import { getPlugins, type Plugin } from './plugins';

export const applicationId = 'com.crunvoecuador.crunvo';

const mapKey = () => getSetting('GOOGLE_MAPS_KEY');
/** A build without Firebase has no such file. */
const ifPresent = (file: string) => (existsSync(file) ? `./${file}` : undefined);

/** What doesn't depend on the environment. Its plugins are applied after those of `getPlugins`. */
export type BaseConfig = Omit<ExpoConfig, 'plugins'> & { plugins?: Plugin[] };

/** Adds to the app's base configuration what ties it to the phone's system and to outside services. */
export const config = ({ config: base }: { config: BaseConfig }): ExpoConfig => ({
  ...base,
  android: {
    ...base.android,
    package: applicationId,
    googleServicesFile: ifPresent('google-services.json'),
    intentFilters: getIntentFilters(),
    config: { googleMaps: { apiKey: mapKey() } },
  },
  ios: {
    ...base.ios,
    supportsTablet: false,
    bundleIdentifier: getSetting('IOS_BUNDLE_ID'),
    googleServicesFile: ifPresent('GoogleService-Info.plist'),
    associatedDomains: getAssociatedDomains(),
    config: { usesNonExemptEncryption: false, googleMapsApiKey: mapKey() },
  },
  plugins: [...getPlugins(), ...(base.plugins ?? [])] as ExpoConfig['plugins'],
});
