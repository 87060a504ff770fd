/** Adds to `app.json` what depends on the settings of a build. */
module.exports = ({ config }) => {
  const googleClient = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID;
  if (!googleClient) return config;
  // Google's page leads back into the app by the client id read backwards.
  const iosUrlScheme = googleClient.split('.').reverse().join('.');
  return { ...config, plugins: [...config.plugins, ['@react-native-google-signin/google-signin', { iosUrlScheme }]] };
};
