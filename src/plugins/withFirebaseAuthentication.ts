import { type ConfigPlugin, IOSConfig, withInfoPlist } from 'expo/config-plugins';
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

/** On iOS the page that checks a phone number leads back through a scheme made of the Firebase app's id. */
export const withFirebaseAuthentication: ConfigPlugin = (config) =>
  withInfoPlist(config, (config) => {
    const file = IOSConfig.Google.getGoogleServicesFile(config);
    if (!file) return config;
    const firebase = readFileSync(resolve(config.modRequest.projectRoot, file), 'utf8');
    const appId = firebase.match(/<key>GOOGLE_APP_ID<\/key>\s*<string>(.+?)<\/string>/)?.[1];
    const scheme = appId ? `app-${appId.replaceAll(':', '-')}` : null;
    config.modResults = IOSConfig.Scheme.appendScheme(scheme, config.modResults);
    return config;
  });
