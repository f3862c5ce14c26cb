const {AndroidConfig, withAndroidStyles, withAppBuildGradle} = require('expo/config-plugins')

// Read while the app is built, so that no secret gets into the project's files. Without the file the build of a release ends.
const RELEASE_KEY = `release {
            storeFile file(System.getenv('ANDROID_KEYSTORE_FILE') ?: 'ANDROID_KEYSTORE_FILE is not set')
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }`

function replaceOnce(text, from, to) {
  if (text.split(from).length !== 2) throw new Error(`build.gradle has not one "${from}"`)
  return text.replace(from, () => to)
}

/** A release is signed with the key of the stores. The toolkit's template takes the one for debugging, which everybody has. */
const withReleaseKey = config =>
  withAppBuildGradle(config, build => {
    const [head, types] = build.modResults.contents.split(/(?=^ {4}buildTypes \{)/m)
    const [debug, release] = types.split(/(?=^ {8}release \{)/m)
    build.modResults.contents = [
      replaceOnce(head, 'signingConfigs {', `signingConfigs {\n        ${RELEASE_KEY}`),
      debug,
      replaceOnce(release, 'signingConfigs.debug', 'signingConfigs.release'),
    ].join('')
    return build
  })

/** The app is drawn light, so the system's dialogs and calendars over it are light too, also on a dark phone. */
const withLightTheme = config =>
  withAndroidStyles(config, styles => {
    const theme = AndroidConfig.Styles.getStyleParent(
      styles.modResults,
      AndroidConfig.Styles.getAppThemeGroup(),
    )
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return styles
  })

module.exports = {withLightTheme, withReleaseKey}
