const {androidPlugins, MAP_KEY_OF_BUILD, withoutRelease} = require('./scripts/androidProject')

/** Adds the build's settings to `app.json`. `.env` lists them. */
module.exports = ({config}) => {
  const {
    ANDROID_SERVICES_FILE,
    BUILD_NUMBER = '1',
    EXPO_PUBLIC_MAP_API_KEY,
    EXPO_PUBLIC_TEST_BUILD,
    EXPO_PUBLIC_UPDATES_URL,
  } = process.env
  if (!/^[1-9]\d*$/.test(BUILD_NUMBER)) throw new Error(`BUILD_NUMBER is no whole number: "${BUILD_NUMBER}"`)
  return {
    ...config,
    android: {
      ...config.android,
      versionCode: Number(BUILD_NUMBER),
      googleServicesFile: ANDROID_SERVICES_FILE || undefined,
    },
    ios: {...config.ios, buildNumber: BUILD_NUMBER},
    // The script checks by itself, once it has told the server who asks. By default the client would do so before it.
    updates: EXPO_PUBLIC_UPDATES_URL
      ? {url: EXPO_PUBLIC_UPDATES_URL, checkAutomatically: 'ON_ERROR_RECOVERY'}
      : {enabled: false},
    plugins: [
      ...config.plugins,
      // iOS draws the system's own map, which takes no key.
      ['react-native-maps', {androidGoogleMapsApiKey: EXPO_PUBLIC_MAP_API_KEY || MAP_KEY_OF_BUILD}],
      ...androidPlugins,
      ...(ANDROID_SERVICES_FILE || EXPO_PUBLIC_TEST_BUILD === '1' ? [] : [withoutRelease]),
    ],
  }
}
