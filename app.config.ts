import { type ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Crunvo',
  slug: 'crunvo',
  version: '3.5.2',
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
