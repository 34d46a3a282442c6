import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';
import { copyFileSync, mkdirSync } from 'node:fs';
import { resolve } from 'node:path';

/** The drawing that Android shows in its status bar for our messages. */
export const withNotificationIcon: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (config) => {
      const { projectRoot, platformProjectRoot } = config.modRequest;
      const drawables = resolve(platformProjectRoot, 'app/src/main/res/drawable');
      // With recursive, a folder that already exists is no error, so the project can be generated
      // over an old one.
      mkdirSync(drawables, { recursive: true });
      copyFileSync(
        resolve(projectRoot, 'src/assets/images/notification_icon.xml'),
        resolve(drawables, 'notification_icon.xml'),
      );
      return config;
    },
  ]);
