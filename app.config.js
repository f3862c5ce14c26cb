/** Adds the build's settings to `app.json`. `.env` lists them. */
module.exports = ({config}) => {
  const {ANDROID_SERVICES_FILE, EXPO_PUBLIC_MAP_API_KEY, EXPO_PUBLIC_UPDATES_URL} = process.env
  return {
    ...config,
    android: {...config.android, googleServicesFile: ANDROID_SERVICES_FILE || undefined},
    updates: EXPO_PUBLIC_UPDATES_URL ? {url: EXPO_PUBLIC_UPDATES_URL} : {enabled: false},
    // iOS draws the system's own map, which takes no key.
    plugins: [...config.plugins, ['react-native-maps', {androidGoogleMapsApiKey: EXPO_PUBLIC_MAP_API_KEY}]],
  }
}
