/** The edge of the script: each library's published mock, and a stand-in of ours for the native module where there is none. */
const native = require('react-native/Libraries/BatchedBridge/NativeModules').default

const size = {width: 412, height: 915, scale: 2.625, fontScale: 1}
native.DeviceInfo.getConstants = () => ({Dimensions: {window: size, screen: size}})
native.PlatformConstants.getConstants = () => ({
  reactNativeVersion: {major: 0, minor: 86, patch: 3},
  Version: 35,
  osVersion: '18.0',
})
native.LaunchArguments = {value: {}}
native.RNCWebViewModule = {}
native.RNMapsAirModule = {}

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
)
jest.mock('react-native-device-info', () =>
  require('react-native-device-info/jest/react-native-device-info-mock'),
)
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('react-native-permissions', () => require('react-native-permissions/mock'))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

// The list's published set-up names an export that this version doesn't have: this is its second half.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({x: 0, y: 0, width: 412, height: 800}),
  measureFirstChildLayout: () => ({x: 0, y: 0, width: 412, height: 800}),
  measureItemLayout: () => ({x: 0, y: 0, width: 412, height: 200}),
}))

jest.mock('expo-secure-store', () => {
  const secrets = new Map()
  const checked = key => {
    if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key provided to SecureStore: ${key}`)
    return key
  }
  return {
    getItemAsync: async key => secrets.get(checked(key)) ?? null,
    setItemAsync: async (key, secret) => void secrets.set(checked(key), secret),
    deleteItemAsync: async key => void secrets.delete(checked(key)),
  }
})

jest.mock('expo-sqlite', () => ({
  async openDatabaseAsync(name) {
    const {exec, run, all} = await require('../../scripts/jest/sqliteInMemory').sqlite.open(name)
    return {execAsync: exec, runAsync: run, getAllAsync: all}
  },
}))

jest.mock('expo-crypto', () => {
  const {webcrypto, randomUUID} = require('node:crypto')
  return {getRandomValues: bytes => webcrypto.getRandomValues(bytes), randomUUID}
})

jest.mock('expo-video', () => ({useVideoPlayer: () => ({}), VideoView: 'VideoView'}))

// What the toolkit's mocks leave undefined and a phone never does.
const {AppState, Linking, AccessibilityInfo, Image} = require('react-native')
Image.prefetch = async () => true
Image.getSize = (_uri, onSize) => onSize(320, 240)
AppState.currentState = 'active'
Linking.getInitialURL.mockResolvedValue(null)
Linking.addEventListener.mockReturnValue({remove() {}})
AccessibilityInfo.isScreenReaderEnabled.mockResolvedValue(false)

// Expo's preset lacks some native modules, lets others answer nothing, and pretends to be Expo Go.
const expoModules = {
  ExpoGo: null,
  ExpoClipboard: {},
  ExpoIntentLauncher: {},
  ExpoNotificationChannelManager: {},
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationPresenter: {getPresentedNotificationsAsync: async () => []},
  ExpoNotificationsEmitter: {getLastNotificationResponse: () => null, clearLastNotificationResponse() {}},
  ExpoPushTokenManager: {getDevicePushTokenAsync: async () => 'push-token'},
  ExpoLocation: {requestForegroundPermissionsAsync: async () => ({granted: false})},
  // As in a build that names no update server.
  ExpoUpdates: {
    isEnabled: false,
    isEmbeddedLaunch: true,
    initialContext: {isChecking: false, isDownloading: false, isUpdatePending: false, sequenceNumber: 0},
    setExtraParamAsync: async () =>
      Promise.reject(new Error('Not supported when expo-updates is not enabled.')),
  },
}
const core = require('expo-modules-core')
const {requireNativeModule} = core
core.requireNativeModule = name => {
  if (expoModules[name] === null) throw new Error(`Cannot find native module '${name}'`)
  return name in expoModules
    ? Object.assign(new core.NativeModule(), expoModules[name])
    : requireNativeModule(name)
}
