const describeAppState = require('./appState')
const createClock = require('./clock')
const describeDialogs = require('./dialogs')
const describeExpo = require('./expoModules')
const describeFields = require('./fields')
const describeFiles = require('./files')
const describeLinks = require('./links')
const describeMaps = require('./maps')
const describeModules = require('./nativeModules')
const connectNetwork = require('./network')
const describeNotifications = require('./notifications')
const describePermissions = require('./permissions')
const describeTraces = require('./traces')
const createViews = require('./views')
const describeVisits = require('./visits')
const createWindows = require('./windows')

const ERROR = 3

/** The system's side of a phone, as far as the script can see it. It runs in the script's own realm. */
module.exports = host => {
  const {fault, os} = host
  const clock = createClock(host)
  const callable = new Map()
  let trackRejections
  let lastScreen
  const hasScreen = () => lastScreen !== undefined

  const call = (name, method, ...args) =>
    callable
      .get(name)()
      [method](...args)
  const emit = (name, event) => clock.soon(() => globalThis.__rctDeviceEventEmitter.emit(name, event))
  const emitOf = (module, name, event) => clock.soon(() => globalThis.expo.modules[module].emit(name, event))

  Object.assign(globalThis, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, load) => void callable.set(name, load),
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException(error, isFatal) {
      fault(`${isFatal ? 'fatal' : 'reported'}: ${error?.message}`, error)
      return true
    },
    RN$notifyOfFatalException() {},
    RN$hasHandledFatalException: () => false,
    RN$isRuntimeReady: () => true,
    RN$registerExceptionListener() {},
    RN$LegacyInterop_UIManager_getConstants: () => ({
      RNCMaskedView: {NativeProps: {}, directEventTypes: {}, bubblingEventTypes: {}},
    }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({
      NativeProps: {},
      directEventTypes: {},
      bubblingEventTypes: {},
    }),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
    __nativeComponentRegistry__hasComponent: () => true,
    nativeLoggingHook: (text, level) => (level < ERROR ? host.log(text) : fault(`logged: ${text}`)),
    HermesInternal: {
      hasPromise: () => true,
      hasAsyncGenerator: () => true,
      getRuntimeProperties: () => ({}),
      enablePromiseRejectionTracker(tracker) {
        trackRejections = tracker
      },
    },
  })

  const fields = describeFields(host, {emit})
  const maps = describeMaps(host, clock)
  const windows = createWindows(host, {clock})
  const {surfaces, touch, tellTouch, write, taker} = createViews(clock, {fields, maps, windows})
  const network = connectNetwork(host, {emit})
  const state = describeAppState(host, {emit})
  const dialogs = describeDialogs(host, {clock, inFront: state.inFront})
  const links = describeLinks(host, {emit, hasScreen})
  const permissions = describePermissions(host, {inFront: state.inFront})
  const notifications = describeNotifications(host, {inFront: state.inFront, emit: emitOf})
  const traces = describeTraces(host)
  const visits = describeVisits(host, {windows, appState: state.hand, permissions})
  const ownModules = Object.assign(
    {},
    ...[network, state, dialogs, links, maps, permissions, fields, visits, traces].map(
      ({modules}) => modules,
    ),
  )
  const {gestures} = describeModules(host, {clock, ownModules, hasScreen})
  const expoModules = [describeFiles(host), visits, notifications, traces].map(({expoModules}) => expoModules)
  describeExpo(host, {ownModules: Object.assign({}, ...expoModules)})

  /** The system names screens 1, 11, 21 … */
  function draw() {
    links.noteScreen()
    lastScreen = lastScreen === undefined ? 1 : lastScreen + 10
    const registry = globalThis.RN$AppRegistry
    const run = ['main', {rootTag: lastScreen, initialProps: {}}]
    if (registry) registry.runApplication(...run)
    else call('AppRegistry', 'runApplication', ...run)
    return lastScreen
  }

  return {
    tick: clock.tick,
    soon: clock.soon,
    receive: network.receive,
    surfaces,
    touch,
    tellTouch,
    write,
    taker,
    emit,
    gestures,
    ...state.hand,
    dialogs: dialogs.hand,
    links: links.hand,
    maps: maps.hand,
    permissions: permissions.hand,
    traces: traces.hand,
    keyboard: fields.hand,
    visits: visits.hand,
    notifications: notifications.hand,
    draw,
    show() {
      // Android is in front before the app is drawn, an iPhone only afterwards.
      state.approach()
      if (os === 'android') state.hand.comeBack()
      const screen = draw()
      state.hand.comeBack()
      return screen
    },
    close: screen =>
      clock.soon(() => {
        globalThis.RN$stopSurface(screen)
        surfaces.delete(screen)
      }),
    rejected: error => trackRejections?.onUnhandled(0, error),
    /** The same value, made of this realm's own objects: the script would not know those of another. */
    adopt: function adopt(value) {
      if (Array.isArray(value)) return Array.from(value, adopt)
      if (typeof value !== 'object' || value === null) return value
      return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, adopt(part)]))
    },
  }
}
