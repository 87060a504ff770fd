const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The database runs in the browser as WebAssembly.
config.resolver.assetExts.push('wasm');
// A module runs when something of it is first used, not while the app starts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });
// Settings are built in; without this a changed one would meet old results.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

module.exports = config;
