import {readFileSync} from 'node:fs'
import {dirname, join} from 'node:path'
import type {System} from '../scripts/releaseBundle'
import {createDrag} from './drag'
import {createFingers} from './fingers'
import {createNetwork} from './network'

const {expo: appSettings} = require('../app.json')
const {createRealm, createSecondThread} = require('./secondThread')

const MOST_WAIT_MS = 50

const MAP_SOURCE = readFileSync(
  require.resolve('react-native-maps/android/src/main/java/com/rnmaps/maps/MapView.java'),
  'utf8',
)

export interface DrawnView {
  tag: number
  name: string
  props: ({testID?: string; text?: string} & Record<string, unknown>) | null
  children: DrawnView[]
  handle: Fiber
}

/** What React holds of a component. */
export interface Fiber {
  return: Fiber | null
  child: Fiber | null
  sibling: Fiber | null
  memoizedProps?: Record<string, unknown> | null
  /** Of a view's component, and of the root. */
  stateNode?: {canonical?: {nativeTag: number}; current?: Fiber} | null
}

/** What the app has told the gesture library of one. */
export interface Gesture {
  tag: number
  name: string
  /** The number of the view that it is on. */
  view?: number
  /** Who hears of it. */
  action?: number
  config: {
    enabled?: boolean
    manualActivation?: boolean
    needsPointerData?: boolean
    disallowInterruption?: boolean
    minDurationMs?: number
    maxDist?: number
    activeOffsetYStart?: number
    activeOffsetYEnd?: number
    failOffsetYStart?: number
    failOffsetYEnd?: number
    waitFor?: number[]
    simultaneousHandlers?: number[]
    blocksHandlers?: number[]
  }
}

/** What the specialist sees of a map. */
interface Shown {
  lat: number
  lon: number
  zoom: number
  theme?: string
  pins: {text: string; zIndex?: number; foot: {x: number; y: number}}[]
}

/** What `device/index.js` gives. */
export interface Device {
  tick(): number
  soon(run: () => void): void
  receive(kind: string, message: string): void
  surfaces: Map<number, DrawnView[]>
  touch(view: DrawnView | undefined, timestamp: number): DrawnView | undefined
  tellTouch(view: DrawnView, kind: 'start' | 'move' | 'end' | 'cancel', at?: {y: number}): void
  /** A person writes into a field, which then holds this text. */
  write(field: DrawnView, text: string): void
  /** The view that gets the rest of the touch. Nothing inside it scrolls, and, when it is alone, nothing around it. */
  taker(): {view: DrawnView; isAlone: boolean} | undefined
  /** Tells the script of an event. */
  emit(name: string, event: object): void
  gestures: Map<number, Gesture>
  /** Opens the app. Gives the screen, which `close` takes away; on Android the script outlives it. */
  show(): number
  close(screen: number): void
  /** What an iPhone does also when a push has started the app in the background. */
  draw(): void
  /** Another app comes in front. */
  leave(): void
  comeBack(): void
  dialogs: {shown(): {title: string; message: string; buttons: string[]}[]; press(text: string): void}
  links: {opened: string[]; open(url: string): void}
  keyboard: {isUp(): boolean; hide(): void}
  visits: {at(name: string): Record<string, unknown> | undefined; comeBack(answer?: unknown): void}
  notifications: {
    push(data: Record<string, string>): void
    shown(): string[]
    channels(): {name: string; vibrates: boolean}[]
  }
  maps: {
    look(): Shown
    drag(to: {lat?: number; lon?: number; span?: number}): void
    press(text: string): void
    cover(): void
    uncover(): void
  }
  traces: {
    leaveCookie(name: string, value: string): void
    isReached(): boolean
    stored(): Record<string, unknown>
  }
  permissions: {will(deed: 'allow' | 'refuse' | 'close'): void; askedCount(): number}
  rejected(error: unknown): void
  adopt<Value>(value: Value): Value
}

/** What its owner has chosen in the system's settings. */
export interface PhoneSettings {
  hasAnimations?: boolean
}

/**
 * A phone with nothing on it but the release script: the language, the system's side as far as the script can see it,
 * a second thread for animations, and a network that ends at the marketplace. None of the script's modules is replaced.
 */
export function startPhone(
  os: System,
  file: string,
  stand: string,
  settings: PhoneSettings = {},
  kept = createKept(),
) {
  const {faults} = kept
  let isEnded = false
  const log = (text: string) => process.env.VERBOSE && console.log(text.slice(0, 1500))
  function fault(text: string, error?: {stack?: string}) {
    log(`${text}\n${error?.stack}`)
    if (!faults.has(text)) faults.set(text, kept.place)
  }

  const realm = createRealm()
  let slept = 0
  const now = () => performance.now() + slept
  /** Lets time pass in which nothing happens but what the app does by its timers. */
  const sleep = (ms: number) => {
    slept += ms
  }
  const thread = createSecondThread({
    first: realm,
    fault,
    log,
    now,
    runOnFirst: (run: () => void) => inTurn(run),
  })

  let next: ReturnType<typeof setTimeout> | undefined
  function run() {
    if (isEnded) return
    const wait = device.tick()
    clearTimeout(next)
    next = setTimeout(run, Math.min(Math.max(wait, 0), MOST_WAIT_MS))
  }
  function inTurn(job: () => void) {
    device.soon(job)
    clearTimeout(next)
    next = setTimeout(run)
  }

  // Beyond the language, the phones' engine has these; the toolkit brings all else.
  Object.assign(realm.global, {TextEncoder, atob, btoa})
  realm.global._REANIMATED_IS_REDUCED_MOTION = settings.hasAnimations === false
  const {post, close} = createNetwork(stand, (kind, message) =>
    inTurn(() => device.receive(kind, JSON.stringify(message))),
  )
  const host = {
    os,
    now,
    slept: () => slept,
    schemes: knownSchemes(os),
    mapKeepsOrder: MAP_SOURCE.includes('features.add(index, mapFeature)'),
    log,
    fault,
    post,
    thread,
    kept: kept.map,
  }
  const device: Device = loadInto(realm, join(__dirname, 'device/index.js'))(host)
  process.on('uncaughtException', error => fault(`uncaught: ${error?.message}`, error))
  process.on('unhandledRejection', error => device.rejected(error))

  const script = readFileSync(file, 'utf8')
  realm.run(script, 'script.js')
  run()

  return {
    fault,
    faults,
    at(next: string) {
      kept.place = next
    },
    device,
    /** The system ends the app and starts it anew, in the background. */
    restart(): RunningPhone {
      isEnded = true
      close()
      return startPhone(os, file, stand, settings, kept)
    },
    sleep,
    fingers: createFingers(thread, device.gestures),
    drag: createDrag(device, thread, sleep),
    /** One of the script's modules, by words of its text. */
    module(words: string) {
      const rest = script.slice(script.indexOf(words))
      const id = /^\},\s*(\d+),\s*\[/m.exec(rest)?.[1]
      if (!script.includes(words) || !id) throw new Error(`The script has no module with "${words}"`)
      return realm.global.__r(Number(id))
    },
  }
}

/** What outlives the app: the values that it has stored, what the specialist has allowed, and the faults. */
function createKept() {
  const maps = new Map<string, Map<string, unknown>>()
  return {
    /** Each with the place where it first came up. */
    faults: new Map<string, string>(),
    place: 'the main road',
    map(name: string) {
      const map = maps.get(name) ?? new Map<string, unknown>()
      maps.set(name, map)
      return map
    },
  }
}

/** The schemes of addresses that the app names to the phone: its own, and those that it may ask about. */
function knownSchemes(os: System) {
  const {scheme, ios, plugins} = appSettings
  const [, {android}] = plugins.find(([name]: string[]) => name === 'expo-build-properties')
  const queries: {data: {scheme: string}}[] = android.manifestQueries.intent
  return {
    own: scheme,
    listed: os === 'ios' ? ios.infoPlist.LSApplicationQueriesSchemes : queries.map(({data}) => data.scheme),
  }
}

export interface RunningPhone extends ReturnType<typeof startPhone> {}

/** Runs a module with those that it requires within a realm, so that its objects are of that realm. */
function loadInto(realm: {run(code: string, filename: string): (...args: unknown[]) => void}, file: string) {
  const code = readFileSync(file, 'utf8')
  const module: {exports: (host: object) => Device} = {
    exports: () => {
      throw new Error(`${file} exports nothing`)
    },
  }
  const require = (name: string) => loadInto(realm, `${join(dirname(file), name)}.js`)
  realm.run(`(function (module, require) {${code}\n})`, file)(module, require)
  return module.exports
}
