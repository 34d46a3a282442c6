import { type ConfigPlugin, withExpoPlist } from 'expo/config-plugins';

import { nativeSettings } from './nativeSettings';

/** Tells the update service with each request which deployment of the app is asking. */
export const withUpdateDeployment = (keys: { android: string; ios: string }): ConfigPlugin =>
  function withUpdateDeployment(config) {
    config = nativeSettings('withUpdateDeploymentAndroid', {
      metaData: {
        'expo.modules.updates.UPDATES_CONFIGURATION_REQUEST_HEADERS_KEY': JSON.stringify({
          'deployment-key': keys.android,
        }),
      },
    })(config);
    return withExpoPlist(config, (config) => {
      config.modResults.EXUpdatesRequestHeaders = { 'deployment-key': keys.ios };
      return config;
    });
  };
