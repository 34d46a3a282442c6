const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The animation player of the browser build is a file of our own bundle, not of a public network.
config.resolver.assetExts.push('wasm');

module.exports = config;
