const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins')

// Read while the app is built, so that no secret gets into the project's files. Without the file the build of a release ends.
const RELEASE_KEY = `release {
            storeFile file(System.getenv('ANDROID_KEYSTORE_FILE') ?: 'ANDROID_KEYSTORE_FILE is not set')
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }`

function replaceOnce(text, from, to) {
  if (text.split(from).length !== 2) throw new Error(`The toolkit's template has not one "${from}"`)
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

/** Stands in the project for a missing key. A build that has no value for it ends, and names it. */
// biome-ignore lint/suspicious/noTemplateCurlyInString: the placeholder is the build's, not the language's.
const MAP_KEY_OF_BUILD = '${EXPO_PUBLIC_MAP_API_KEY}'

/** Without a key the map ends the app, and with a wrong one it stays empty: that will do for debugging alone. */
const withDebugMapKey = config =>
  withAppBuildGradle(config, build => {
    build.modResults.contents = replaceOnce(
      build.modResults.contents,
      'debug {\n            signingConfig ',
      "debug {\n            manifestPlaceholders = [EXPO_PUBLIC_MAP_API_KEY: 'none']\n            signingConfig ",
    )
    return build
  })

const NO_RELEASE = `
tasks.configureEach { task ->
    if (task.name == 'preReleaseBuild') task.doFirst {
        throw new GradleException('Without its services file a release gets no pushes: set ANDROID_SERVICES_FILE, and run "expo prebuild --clean"')
    }
}
`

/** For a project that was made without the services file. In the app nothing would tell of it, and debugging needs none. */
const withoutRelease = config =>
  withAppBuildGradle(config, build => {
    build.modResults.contents += NO_RELEASE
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

/** Settings that a specialist may change meanwhile. Android would make the screen anew, and what was typed would be gone. */
const SETTINGS = ['density', 'fontScale', 'fontWeightAdjustment', 'layoutDirection', 'locale']

const withLastingScreen = config =>
  withAndroidManifest(config, manifest => {
    const {$: activity} = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults)
    const known = activity['android:configChanges'].split('|')
    activity['android:configChanges'] = [...new Set([...known, ...SETTINGS])].join('|')
    return manifest
  })

const OPENED_BEFORE = `// From the recent apps, and after it has ended the app, Android starts it with what once opened it.
    val isFromRecents = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) setIntent(Intent(Intent.ACTION_MAIN))
    super.onCreate(null)`

const OPENED_NOW = `// It can come before there is a script to hear it, which then reads it from here.
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    if (reactActivityDelegate.onNewIntent(intent)) return
    ExpoNotificationLifecycleListener().onCreate(this, null)
    super.onNewIntent(intent)
  }`

/** A link or a push opens its page once, also when Android has ended the app behind another. */
const withLinksOpenedOnce = config =>
  withMainActivity(config, activity => {
    const {contents} = activity.modResults
    const getName = '  /**\n   * Returns the name of the main component'
    activity.modResults.contents = AndroidConfig.CodeMod.addImports(
      replaceOnce(
        replaceOnce(contents, 'super.onCreate(null)', OPENED_BEFORE),
        getName,
        `  ${OPENED_NOW}\n\n${getName}`,
      ),
      [
        'android.content.Intent',
        'expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener',
      ],
      false,
    )
    return activity
  })

const READ_TIMEOUT = `// Requests to a server share one connection. Only a read timeout tells that it is dead, and the toolkit sets none: after
    // a lift everything would go on into it for minutes. It has to come before the script gives a request up (in 30 s).
    // The cache is the toolkit's, but one for all clients: two over one folder would spoil it.
    val cache = Cache(File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .cache(cache)
        .readTimeout(28, TimeUnit.SECONDS)
        .addInterceptor { chain ->
          // A photo is still leaving when all of it has been written.
          val isLarge = (chain.request().body?.contentLength() ?: 0) > 50_000
          (if (isLarge) chain.withReadTimeout(0, TimeUnit.SECONDS) else chain).proceed(chain.request())
        }
        .build()
    }`

/** Whoever is back from a lift or the metro reaches the server with his next try. */
const withDeadConnectionsLeft = config =>
  withMainApplication(config, application => {
    const start = 'super.onCreate()'
    application.modResults.contents = AndroidConfig.CodeMod.addImports(
      replaceOnce(application.modResults.contents, start, `${start}\n    ${READ_TIMEOUT}`),
      [
        'com.facebook.react.modules.network.OkHttpClientProvider',
        'java.io.File',
        'java.util.concurrent.TimeUnit',
        'okhttp3.Cache',
      ],
      false,
    )
    return application
  })

module.exports = {
  MAP_KEY_OF_BUILD,
  withoutRelease,
  androidPlugins: [
    withDebugMapKey,
    withDeadConnectionsLeft,
    withLastingScreen,
    withLightTheme,
    withLinksOpenedOnce,
    withReleaseKey,
  ],
}
