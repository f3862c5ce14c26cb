const SCREEN = {width: 412, height: 915, scale: 2.625, fontScale: 1}
const SCREEN_PIXELS = {width: 1081, height: 2402, scale: 2.625, fontScale: 1, densityDpi: 420}
const INSETS = {top: 24, bottom: 48, left: 0, right: 0}
const TOOLKIT = {major: 0, minor: 86, patch: 3, prerelease: null}
const ONLINE = {
  type: 'wifi',
  isConnected: true,
  isInternetReachable: true,
  isWifiEnabled: true,
  details: {isConnectionExpensive: false},
}

const PHONE = {
  android: {
    constants: {
      Version: 35,
      Release: '15',
      Model: 'Any',
      Brand: 'any',
      Manufacturer: 'Any',
      uiMode: 'normal',
    },
    systemName: 'Android',
    systemVersion: '15',
  },
  ios: {
    constants: {osVersion: '18.5', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false},
    systemName: 'iOS',
    systemVersion: '18.5',
  },
}

const answer = value => async () => value
const silent = names => Object.fromEntries(names.split(' ').map(name => [name, () => undefined]))
const LISTENING = silent('addListener removeListeners')

/** What a library asks for in vain on a phone too. */
const ABSENT = [
  'ExpoGo',
  'ExponentKernel',
  'NativeUnimoduleProxy',
  'DevSettings',
  'DevMenu',
  'LogBox',
  'RedBox',
  'HeadlessJsTaskSupport',
  'JSCHeapCapture',
  'NativePerformanceObserverCxx',
  'NativeIntersectionObserverCxx',
  'NativeMutationObserverCxx',
  'BugReporting',
  'SegmentFetcher',
  'ExpoUpdates',
  'EXDevLauncher',
  'NativeReactDevToolsRuntimeSettingsModule',
  'ReactDevToolsRuntimeSettingsModule',
  'FrameRateLogger',
  'TVNavigationEventEmitter',
  'RNCMaskedView',
  'RNCAppearance',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
  'AsyncLocalStorage',
]

const relationsOf = ({waitFor, simultaneousHandlers, blocksHandlers}) => ({
  waitFor,
  simultaneousHandlers,
  blocksHandlers,
})

/**
 * The system's modules that have no file of their own. Of these, those that nothing depends on answer nothing.
 */
module.exports = ({os, now, fault, thread, kept}, {clock, ownModules, hasScreen}) => {
  const {soon, start, stop} = clock
  const tellLater =
    (...values) =>
    tell =>
      soon(() => tell(...values))

  const stored = kept('values')
  const storage = {
    multiGet: (keys, tell) =>
      tellLater(
        null,
        keys.map(key => [key, stored.get(key) ?? null]),
      )(tell),
    multiSet(pairs, tell) {
      for (const [key, text] of pairs) stored.set(key, text)
      soon(() => tell(null))
    },
    multiRemove(keys, tell) {
      for (const key of keys) stored.delete(key)
      soon(() => tell(null))
    },
    getAllKeys: tell => tellLater(null, [...stored.keys()])(tell),
  }

  const {constants, ...system} = PHONE[os]
  const deviceInfo = {
    ...system,
    deviceId: 'any',
    bundleId: 'ru.zelko.specialists',
    appVersion: '1.0.0',
    buildNumber: '1',
    appName: 'Zelko',
    brand: 'any',
    model: 'Any',
    uniqueId: 'any',
    deviceType: 'Handset',
    isTablet: false,
    ...LISTENING,
  }
  deviceInfo.getConstants = () => deviceInfo

  const gestures = new Map()
  const animated = {
    ...silent(
      'startOperationBatch finishOperationBatch createAnimatedNode updateAnimatedNodeConfig startListeningToAnimatedNodeValue stopListeningToAnimatedNodeValue connectAnimatedNodes disconnectAnimatedNodes stopAnimation setAnimatedNodeValue setAnimatedNodeOffset flattenAnimatedNodeOffset extractAnimatedNodeOffset connectAnimatedNodeToView connectAnimatedNodeToShadowNodeFamily disconnectAnimatedNodeFromView restoreDefaultValues dropAnimatedNode addAnimatedEventToView removeAnimatedEventFromView',
    ),
    ...LISTENING,
    getValue: (_tag, tell) => tell(0),
    startAnimatingNode: (_id, _tag, {frames, toValue}, done) =>
      void start(() => done?.({finished: true, value: toValue}), (frames?.length ?? 10) * 16),
  }

  const described = {
    ...ownModules,
    PlatformConstants: {
      getConstants: () => ({...constants, isTesting: false, reactNativeVersion: TOOLKIT}),
      getAndroidID: () => 'any',
    },
    DeviceInfo: {
      getConstants: () => ({
        isEdgeToEdge: true,
        Dimensions: {
          windowPhysicalPixels: SCREEN_PIXELS,
          screenPhysicalPixels: SCREEN_PIXELS,
          window: SCREEN,
          screen: SCREEN,
        },
      }),
    },
    SourceCode: {getConstants: () => ({scriptURL: 'file:///index.bundle'})},
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, {get: () => () => undefined}),
    NativeMicrotasksCxx: {queueMicrotask: run => void Promise.resolve().then(run)},
    NativeIdleCallbacksCxx: {
      requestIdleCallback: run => start(() => run({didTimeout: false, timeRemaining: () => 40}), 5),
      cancelIdleCallback: stop,
    },
    NativePerformanceCxx: {
      now,
      timeOrigin: () => Date.now() - now(),
      getReactNativeStartupTiming: () => ({}),
      getEventCounts: () => [],
      getSupportedPerformanceEntryTypes: () => [],
      mark: () => 0,
      measure: () => 0,
    },
    ExceptionsManager: {
      reportException: ({message, stack}) => fault(`reported: ${message}`, {stack: JSON.stringify(stack)}),
      reportFatalException: message => fault(`fatal: ${message}`),
      reportSoftException: message => fault(`reported: ${message}`),
    },
    Appearance: {getColorScheme: () => 'light', setColorScheme() {}, ...LISTENING},
    I18nManager: {
      getConstants: () => ({isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'ru_RU'}),
      ...silent('allowRTL forceRTL swapLeftAndRightInRTL'),
    },
    StatusBarManager: {
      getConstants: () => ({HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0}),
      getHeight: tell => tell({height: 24}),
      ...silent('setStyle setHidden setTranslucent setColor setNetworkActivityIndicatorVisible'),
      ...LISTENING,
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: tellLater(false),
      isTouchExplorationEnabled: tellLater(false),
      isAccessibilityServiceEnabled: tellLater(false),
      isInvertColorsEnabled: tellLater(false),
      isGrayscaleEnabled: tellLater(false),
      isHighTextContrastEnabled: tellLater(false),
      getRecommendedTimeoutMillis: (time, tell) => tell(time),
      ...silent('setAccessibilityFocus announceForAccessibility'),
    },
    AccessibilityManager: {
      getCurrentVoiceOverState: tellLater(false),
      getCurrentReduceMotionState: tellLater(false),
      getCurrentBoldTextState: tellLater(false),
      getCurrentGrayscaleState: tellLater(false),
      getCurrentInvertColorsState: tellLater(false),
      getCurrentReduceTransparencyState: tellLater(false),
      getCurrentPrefersCrossFadeTransitionsState: tellLater(false),
      getCurrentDarkerSystemColorsState: tellLater(false),
      ...LISTENING,
    },
    DeviceEventManager: silent('invokeDefaultBackPressHandler'),
    KeyboardObserver: LISTENING,
    SoundManager: silent('playTouchSound'),
    Vibration: {getConstants: () => ({}), vibrate() {}},
    ImageLoader: {
      getSize: answer({width: 100, height: 100}),
      getSizeWithHeaders: answer({width: 100, height: 100}),
      prefetchImage: answer(true),
      queryCache: answer({}),
      abortRequest() {},
    },
    ImageLoaderIOS: {
      getSize: answer([100, 100]),
      getSizeWithHeaders: answer({width: 100, height: 100}),
      prefetchImage: answer(true),
      queryCache: answer({}),
    },
    UIManager: {getConstants: () => ({}), addListener() {}},
    NativeDOMCxx: {
      getParentNode: () => null,
      getChildNodes: () => [],
      isConnected: () => true,
      getBoundingClientRect: () => [0, 0, 100, 40],
      measure: (_node, tell) => tell(0, 0, 100, 40, 0, 0),
      measureInWindow: (_node, tell) => tell(0, 0, 100, 40),
      measureLayout: (_node, _relative, _fail, tell) => tell(0, 0, 100, 40),
      linkRootNode: () => ({}),
      getTagName: () => 'RN:View',
      getTextContent: () => '',
      compareDocumentPosition: () => 0,
      getOffset: () => [null, 0, 0],
      getScrollPosition: () => [0, 0],
      getScrollSize: () => [0, 0],
      getInnerSize: () => [100, 40],
      getBorderWidth: () => [0, 0, 0, 0],
      hasPointerCapture: () => false,
      ...silent('setNativeProps setPointerCapture releasePointerCapture'),
    },
    RNCAsyncStorage: storage,
    RNCNetInfo: {getCurrentState: answer(ONLINE), configure() {}, ...LISTENING},
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: {
          insets: INSETS,
          frame: {x: 0, y: 0, width: SCREEN.width, height: SCREEN.height},
        },
      }),
    },
    RNDeviceInfo: new Proxy(deviceInfo, {
      get: (known, name) => known[name] ?? (/Sync$/.test(String(name)) ? () => '' : answer('')),
    }),
    RNGestureHandlerModule: {
      install: () => true,
      createGestureHandler: (name, tag, config) => void gestures.set(tag, {tag, name, config}),
      updateGestureHandler(tag, config) {
        const gesture = gestures.get(tag)
        // The library never forgets what a gesture has to do with others.
        if (gesture) gesture.config = {...relationsOf(gesture.config), ...config}
      },
      attachGestureHandler: (tag, view, action) =>
        void Object.assign(gestures.get(tag) ?? {}, {view, action}),
      dropGestureHandler: tag => void gestures.delete(tag),
      ...silent(
        'setGestureHandlerConfig updateGestureHandlerConfig flushOperations configureRelations handleSetJSResponder handleClearJSResponder setReanimatedAvailable',
      ),
    },
    ReanimatedModule: {installTurboModule: () => true, ...LISTENING},
    WorkletsModule: {
      installTurboModule() {
        globalThis._WORKLET = false
        globalThis.__workletsModuleProxy = thread.firstSide
        return true
      },
      toggleSlowAnimationsOnUIRuntime: () => true,
      start: () => true,
    },
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    RNEdgeToEdge: silent('onSystemBarsChange setStatusBarStyle setNavigationBarStyle'),
  }

  const answersNothing = () =>
    new Proxy(
      {getConstants: () => ({})},
      {
        get(target, member) {
          if (typeof member === 'symbol' || member === 'then') return undefined
          target[member] ??= /^(get|is|has|check)/.test(member) ? answer(null) : () => undefined
          return target[member]
        },
      },
    )

  const made = {}
  globalThis.nativeModuleProxy = new Proxy(made, {
    has: () => true,
    get(_, name) {
      if (typeof name === 'symbol' || ABSENT.includes(name)) return null
      if (name === 'LaunchArguments') {
        // Android stops the script until there is a screen, for up to 20 s.
        if (!hasScreen()) fault('The launch arguments were read without a screen')
        return {value: {}}
      }
      made[name] ??= described[name] ?? answersNothing()
      return made[name]
    },
  })

  const {registerEventHandler, unregisterEventHandler, getStaticFeatureFlag} = thread
  globalThis.__reanimatedModuleProxy = new Proxy(
    {registerEventHandler, unregisterEventHandler, getStaticFeatureFlag, getSettledUpdates: () => []},
    {get: (known, name) => known[name] ?? (() => undefined)},
  )

  return {gestures}
}
