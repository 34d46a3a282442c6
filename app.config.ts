import 'tsx/cjs';

import { type ExpoConfig } from 'expo/config';

import { name, version } from './package.json';
import { getEmbeddedSettings } from './src/config/build/embeddedSettings';

const config: ExpoConfig = {
  name: 'Crunvo',
  slug: name,
  version,
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: {
    settings: getEmbeddedSettings(),
    identity: { applicationId: 'com.crunvoecuador.crunvo', packageName: name, packageVersion: version },
  },
};

export default config;
