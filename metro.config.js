const { appendFileSync } = require('node:fs');
const { dirname } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The database runs in the browser as WebAssembly.
config.resolver.assetExts.push('wasm');
const PACKAGE = 'expo-sqlite/web/';
const sqlite = dirname(require.resolve('expo-sqlite/package.json'));
config.resolver.resolveRequest = (context, name, platform) => {
  // the package doesn't offer them to others
  const path = name.startsWith(PACKAGE) ? `${sqlite}/web/${name.slice(PACKAGE.length)}` : name;
  return context.resolveRequest(context, path, platform);
};
// A module runs when something of it is first used, not while the app starts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });
// Settings are built in; without this a changed one would meet old results.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);
// Which files a build takes, for the licences that go with it.
config.serializer.experimentalSerializerHook = ({ dependencies }) => {
  if (process.env.BUNDLED_FILES) appendFileSync(process.env.BUNDLED_FILES, `${[...dependencies.keys()].join('\n')}\n`);
};

module.exports = config;
