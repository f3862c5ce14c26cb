/*
 * Generates the Android and iOS projects once, with `expo prebuild` in a temporary folder, and
 * checks the text of what comes out. Nothing is compiled: the tests read manifests, Gradle files,
 * plists and Kotlin sources through small helpers and match them with regular expressions, so they
 * depend on how the generated text is laid out. All tests share that one folder and the settings
 * it was generated with. Where other settings matter, a test calls the app's config function
 * directly instead of generating again.
 */
import {execFileSync} from 'node:child_process'
import {cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import {fontsM} from '~/shared/ui/uikit/tokens/fonts'
import {getFonts} from '~/shared/ui/uikit/tokens/oldFonts'
import {EXPO_SETTINGS, ROOT} from './run'

/**
 * Made while the module loads, as the helpers below need its path. The random ending keeps runs
 * side by side apart.
 */
const folder = mkdtempSync(join(tmpdir(), 'native-projects-'))

const read = (...path: string[]) => readFileSync(join(folder, ...path), 'utf8')
const manifest = () => read('android/app/src/main/AndroidManifest.xml')
const androidFile = (name: string) => read(`android/app/src/main/java/ru/zelko/specialists/${name}.kt`)
/**
 * The app's sources lie in a folder that starts with "Zelko" and has no dot, which passes over
 * neighbours such as a `.xcodeproj`.
 */
const iosFile = (name: string) =>
  read(
    'ios',
    readdirSync(join(folder, 'ios')).find(entry => entry.startsWith('Zelko') && !entry.includes('.')) ?? '',
    name,
  )
/**
 * Gives the first group of each match: `android:scheme="tel"` gives "tel" for
 * `/android:scheme="(.*?)"/g`. The pattern needs the flag "g", or `matchAll` throws.
 */
const allOf = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, found]) => found)
/**
 * First cuts out the array that follows the key, then takes its strings. Only the first array
 * under that key is read, and a missing key gives an empty list, at which the expectations fail.
 */
const plistList = (key: string) =>
  allOf(
    new RegExp(`<key>${key}</key>\\s*<array>(.*?)</array>`, 's').exec(iosFile('Info.plist'))?.[1] ?? '',
    /<string>(.*?)</g,
  )

// Takes far longer than Jest's usual limit of five seconds, hence the limit of 180 at the end.
beforeAll(() => {
  // Copied, not linked, as prebuild may write to them, for example to the scripts in package.json.
  for (const file of ['app.json', 'app.config.js', 'package.json'])
    cpSync(join(ROOT, file), join(folder, file))
  for (const room of ['node_modules', 'app', 'platform', 'scripts', 'shared'])
    symlinkSync(join(ROOT, room), join(folder, room))
  writeFileSync(join(folder, 'services.json'), '{"project_info": {}}')
  // The tests below look for these values again, such as 57 in both build numbers.
  const settings = {
    ANDROID_SERVICES_FILE: './services.json',
    BUILD_NUMBER: '57',
    EXPO_PUBLIC_MAP_API_KEY: 'map-key',
    EXPO_PUBLIC_UPDATES_URL: 'https://updates.test',
  }
  // Throws if the command fails, so no test runs on half a project. The settings come after
  // `process.env`, to win over those of the machine.
  execFileSync(join(ROOT, 'node_modules/.bin/expo'), ['prebuild', '--no-install'], {
    cwd: folder,
    env: {...process.env, ...EXPO_SETTINGS, ...settings, CI: '1'},
    stdio: 'pipe',
  })
}, 180_000)

// Removes the links themselves, not the folders of the repository to which they lead.
afterAll(() => rmSync(folder, {recursive: true}))

test('Android declares the permissions that the drivers use, and no others', () => {
  // An entry marked `tools:node="remove"` is passed over, as it takes a permission away. `[^>]*`
  // keeps that look ahead inside the same tag.
  const declared = allOf(
    manifest(),
    /<uses-permission android:name="android\.permission\.(\w+)"(?![^>]*tools:node="remove")/g,
  )
  // Compared sorted, so a new name has to go to its alphabetical place.
  expect(declared.sort()).toEqual([
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'CAMERA',
    'INTERNET',
    'POST_NOTIFICATIONS',
    // Up to Android 12, for the photo picker.
    'READ_EXTERNAL_STORAGE',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ])
})

test('iOS has a Russian text for each permission that can be asked for, or it ends the app', () => {
  const texts = [...iosFile('Info.plist').matchAll(/<key>NS(\w+)UsageDescription<\/key>\s*<string>(.*?)</g)]
  // Any text that isn't empty and has no Latin letter, so an English default of a library fails.
  // As the whole object is compared, a permission text that a library newly adds fails too.
  const russian = expect.stringMatching(/^[^a-z]+$/i)
  expect(Object.fromEntries(texts.map(([, name, text]) => [name, text]))).toEqual({
    Camera: russian,
    LocationAlways: russian,
    LocationAlwaysAndWhenInUse: russian,
    LocationWhenInUse: russian,
    // A web page's field for files offers to take a video.
    Microphone: russian,
    // The library for the position always contains the interface to the motion sensors.
    Motion: russian,
    PhotoLibrary: russian,
    // For "Save Image", in web pages and in the share sheet.
    PhotoLibraryAdd: russian,
    UserTracking: russian,
  })
})

test("an iPhone's own parts, such as the camera and the menu for pasting, are in Russian", () => {
  // The system takes the languages from here, as the project has no translated files.
  expect(plistList('CFBundleLocalizations')).toEqual(['ru'])
  expect(iosFile('Info.plist')).toMatch(/<key>CFBundleDevelopmentRegion<\/key>\s*<string>ru</)
})

test('pushes can arrive', () => {
  expect(plistList('UIBackgroundModes')).toContain('remote-notification')
  expect(read('android/app/google-services.json')).toContain('project_info')
  // In the one channel to which the driver gives a name.
  expect(manifest()).toMatch(
    /default_notification_channel_id" android:value="expo_notifications_fallback_notification_channel"/,
  )
})

test('links open the app, and it may ask about the apps that it opens', () => {
  // What stands before the end of `queries` are the schemes the app asks about; what stands after
  // it are those that open the app.
  const [queries = '', application = ''] = manifest().split('</queries>')
  const schemes = (text: string) => allOf(text, /android:scheme="(.*?)"/g)
  const own = ['kedesk-app', 'kedesk-react-app']
  // Exact, so a further scheme that opens the app fails here. The lists of other apps below may
  // hold more.
  expect(schemes(application)).toEqual(own)
  expect(plistList('CFBundleURLSchemes')).toEqual(expect.arrayContaining(own))
  expect(schemes(queries)).toEqual(expect.arrayContaining(['tel', 'mailto', 'geo', 'https']))
  expect(plistList('LSApplicationQueriesSchemes')).toEqual(
    expect.arrayContaining(['telprompt', 'maps', 'yandexmaps', 'yandexnavi']),
  )
})

test("a setting that is changed in the phone's settings leaves Android's screen with all that was typed in it", () => {
  // Android doesn't create an activity anew for the changes named in this attribute, so its screen
  // keeps its state.
  const [settings = ''] = allOf(manifest(), /android:configChanges="(.*?)"/g)
  expect(settings.split('|')).toEqual(
    expect.arrayContaining(['density', 'fontScale', 'locale', 'layoutDirection', 'orientation', 'uiMode']),
  )
})

test('Android starts the app only once with a link or a push, and loses none that comes before the script', () => {
  // Each part begins with the rest of a method's name, "Create" and then "NewIntent", so the two
  // overrides have to stand in this order in the Kotlin file.
  const [, start = '', news = ''] = androidFile('MainActivity').split('override fun on')
  // The flag marks a start from the list of recent apps, where Android hands over the old intent
  // again. The intent has to be replaced before `super.onCreate`, and `null` drops the saved
  // state.
  expect(start).toMatch(/FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY.*setIntent.*super\.onCreate\(null\)/s)
  expect(news).toMatch(/^NewIntent.*setIntent\(intent\).*ExpoNotificationLifecycleListener\(\)/s)
})

test('Android leaves a dead connection before the script gives the request up, or all later ones would go into it', () => {
  const [, start = ''] = androidFile('MainApplication').split('super.onCreate()')
  // Only the code before React Native is loaded counts: a factory that is set later isn't found.
  const [beforeScript = ''] = start.split('loadReactNative(')
  const [seconds] = allOf(
    beforeScript,
    /setOkHttpClientFactory \{.*\.readTimeout\((\d+), TimeUnit\.SECONDS\)/gs,
  )
  // From 21 to 29 passes. If no timeout is found, the number is NaN, and both comparisons fail.
  expect(Number(seconds)).toBeGreaterThan(20)
  expect(Number(seconds)).toBeLessThan(30)
})

test('Android knows the families of the type scales as a whole, or it would draw their bold texts in another font', () => {
  const known = allOf(androidFile('MainApplication'), /addCustomFont\(this, "(.*?)"/g)
  const drawn = [...getFonts().android, ...Object.values(fontsM).map(style => style.fontFamily)]
  // Only the drawn families are freed of duplicates, so one that is registered twice fails, as
  // does one that nothing draws.
  expect(known.sort()).toEqual([...new Set(drawn)].sort())
})

test('a release has the number of its build, and is never signed with the key for debugging', () => {
  const gradle = read('android/app/build.gradle')
  expect(gradle).toMatch(/versionCode 57\b/)
  expect(iosFile('Info.plist')).toMatch(/<key>CFBundleVersion<\/key>\s*<string>57</)
  // Takes the first `signingConfig` after the opening of the named build type.
  const keyOf = (build: string) =>
    new RegExp(`buildTypes \\{.*?\\b${build} \\{.*?signingConfig signingConfigs\\.(\\w+)`, 's').exec(
      gradle,
    )?.[1]
  expect([keyOf('debug'), keyOf('release')]).toEqual(['debug', 'release'])
  const releaseKey = /signingConfigs \{\s*release \{(.*?)\}/s.exec(gradle)?.[1]
  expect(releaseKey).toContain("storeFile file(System.getenv('ANDROID_KEYSTORE_FILE')")
})

test("the system's dialogs are as light as the app, whatever the phone's theme", () => {
  expect(read('android/app/src/main/res/values/styles.xml')).toMatch(
    /name="AppTheme" parent="Theme\.AppCompat\.Light\./,
  )
  expect(iosFile('Info.plist')).toMatch(/<key>UIUserInterfaceStyle<\/key>\s*<string>Light</)
})

test('without a key for the map Android has no release, and an empty map while debugging', () => {
  delete process.env.EXPO_PUBLIC_MAP_API_KEY
  // Loaded only now, when the key is gone from the environment.
  const {plugins} = require('../app.config')({config: {plugins: []}})
  const placeholder = expect.stringMatching(/^\$\{EXPO_PUBLIC_MAP_API_KEY\}$/)
  expect(plugins).toContainEqual(['react-native-maps', {androidGoogleMapsApiKey: placeholder}])
  // A build ends at a placeholder that it can't fill.
  const filledBy = /(\w+) \{\s*manifestPlaceholders = \[EXPO_PUBLIC_MAP_API_KEY: /g
  // Even with a key at hand, as in the generated project, only the debug build fills the
  // placeholder by itself.
  expect(allOf(read('android/app/build.gradle'), filledBy)).toEqual(['debug'])
})

test('without the services file, by which pushes arrive, Android has no release but one for tests', () => {
  const {withoutRelease} = require('./androidProject')
  const hasRelease = (settings: object) => {
    jest.replaceProperty(process, 'env', {...process.env, ...settings})
    // Found by identity: the config has to list this very function, not a wrapped one.
    return !require('../app.config')({config: {plugins: []}}).plugins.includes(withoutRelease)
  }
  expect(hasRelease({ANDROID_SERVICES_FILE: ''})).toBe(false)
  expect(hasRelease({ANDROID_SERVICES_FILE: '', EXPO_PUBLIC_TEST_BUILD: '1'})).toBe(true)
  // This project was generated with a services file, so its release isn't held back.
  expect(read('android/app/build.gradle')).not.toContain('preReleaseBuild')
})

test("the build's settings reach the map and the update client", () => {
  expect(manifest()).toMatch(/geo\.API_KEY" android:value="map-key"/)
  expect(manifest()).toMatch(/updates\.ENABLED" android:value="true"/)
  // The update client looks for an update by itself only to recover from an error.
  expect(manifest()).toMatch(/UPDATES_CHECK_ON_LAUNCH" android:value="ERROR_RECOVERY_ONLY"/)
  expect(iosFile('Supporting/Expo.plist')).toContain('https://updates.test')
})
