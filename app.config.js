/** Adds the build's settings to `app.json`. `.env` lists them. */
module.exports = ({config}) => {
  const {ANDROID_SERVICES_FILE, EXPO_PUBLIC_MAP_API_KEY, EXPO_PUBLIC_UPDATES_URL} = process.env
  return {
    ...config,
    android: {...config.android, googleServicesFile: ANDROID_SERVICES_FILE || undefined},
    // The script checks by itself, once it has told the server who asks. By default the client would do so before it.
    updates: EXPO_PUBLIC_UPDATES_URL
      ? {url: EXPO_PUBLIC_UPDATES_URL, checkAutomatically: 'ON_ERROR_RECOVERY'}
      : {enabled: false},
    // iOS draws the system's own map, which takes no key.
    plugins: [...config.plugins, ['react-native-maps', {androidGoogleMapsApiKey: EXPO_PUBLIC_MAP_API_KEY}]],
  }
}
