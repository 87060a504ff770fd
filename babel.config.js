// Expo's own settings. Only phones need the source text of functions for their animation thread: a quarter of a megabyte.
module.exports = (api) => {
  const forWeb = api.caller((caller) => caller?.platform === 'web');
  if (!forWeb) return { presets: ['expo/internal/babel-preset'] };
  return {
    presets: [['expo/internal/babel-preset', { worklets: false, reanimated: false }]],
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
  };
};
