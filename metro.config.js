const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The animation player of the browser build is a file of our own bundle, not of a public network.
config.resolver.assetExts.push('wasm');

// A web build carries its settings inside a module. Metro would take that module from its cache, with the
// settings of an earlier build, so every configuration has a cache of its own.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);

/** What the app needs as soon as it is shown is read during the start's wait, with the app itself. */
const nonInlinedRequires = [
  'react',
  'react/jsx-runtime',
  'react-native',
  'react-compiler-runtime',
  'axios',
  '@react-native-async-storage/async-storage',
  '@crunvo/analytics',
  '@/platform/identity',
  '@/platform/documents',
  '@/platform/storage',
  '@/platform/eventSinks',
  '@/platform/backEnd',
  '@/analytics',
];

// A browser reads other modules when they are first used, not when the page opens.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entries, options, getDependencies) => {
  const { transform, ...others } = await getTransformOptions(entries, options, getDependencies);
  const inlineRequires = options.platform === 'web' && !options.dev;
  return { ...others, transform: { ...transform, inlineRequires, nonInlinedRequires } };
};

module.exports = config;
