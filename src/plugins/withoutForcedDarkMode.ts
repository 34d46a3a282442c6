import { AndroidConfig, type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

/** Some Android phones invert the colours of apps that have no dark theme; ours keeps its own. */
export const withoutForcedDarkMode: ConfigPlugin = (config) =>
  withAndroidStyles(config, (config) => {
    config.modResults = assignStylesValue(config.modResults, {
      add: true,
      parent: getAppThemeGroup(),
      name: 'android:forceDarkAllowed',
      value: 'false',
      targetApi: '29',
    });
    return config;
  });
