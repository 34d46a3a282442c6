require('tsx/cjs');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const { tellOfExamples } = require('./src/config/build/environment');

const config = getDefaultConfig(__dirname);

// The animation player of the browser build is a file of our own bundle, not of a public network.
config.resolver.assetExts.push('wasm');

// A web build carries its settings inside a module. Metro would take that module from its cache, with the
// settings of an earlier build, so every configuration has a cache of its own.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = JSON.stringify(exp);

// With a Firebase project, `index.firebase.ts` stands in for the `index.ts` beside it, as `index.web.ts` does in
// browsers. Other builds hold nothing of it.
if (exp.extra.settings.FIREBASE_PROJECT_ID) config.resolver.sourceExts.unshift('firebase.ts');

// A build reads a module when it is first used, not when the app starts.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entries, options, getDependencies) => {
  const { transform, ...others } = await getTransformOptions(entries, options, getDependencies);
  const inlineRequires = !options.dev;
  return { ...others, transform: { ...transform, inlineRequires } };
};

config.transformerPath = require.resolve('./scripts/support/metroTransformer.cjs');

// Every build comes by here once, whatever began it, and its last lines are the ones that people read.
process.once('exit', (code) => code === 0 && tellOfExamples());

module.exports = config;
