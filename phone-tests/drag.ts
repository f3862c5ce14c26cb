import {setTimeout as sleep} from 'node:timers/promises'
import {ACTIVE, BEGAN, CANCELLED, END, FAILED, RESTING, type SecondThread} from './fingers'
import type {Device, DrawnView, Gesture} from './startPhone'

const [DOWN, MOVE, UP] = [1, 2, 3]
const OF_WORKLETS = 1

/** A finger that has gone further scrolls. */
const SYSTEM_SLOP = 8
const LONG_PRESS_SLOP = 10
/** As far as a quick finger goes between two events. */
const STEP = 14
const [START_X, START_Y] = [200, 500]
/** In which the script and its second thread answer an event. */
const SETTLE_MS = 40

const SCROLL_VIEW = /ScrollView$/

interface Touched extends Gesture {
  on: DrawnView
  state: number
  isAwaiting: boolean
}

interface Finger {
  /** How long it rests before it moves. */
  rest?: number
  /** Downwards. */
  by: number
}

/**
 * A quick upright drag on an Android phone, where the app's gestures, the lists and the script all want the finger. The
 * gesture library hears of each event first, decides as its orchestrator does, and may keep the event from the lists;
 * the lists come before the script, which hears of everything late. Tells what was scrolled.
 */
export const createDrag =
  (device: Device, thread: SecondThread, pass: (ms: number) => void) =>
  async (target: DrawnView, parents: DrawnView[], finger: Finger) => {
    const path = [target, ...parents]
    const isUpright = ({name, props}: DrawnView) =>
      SCROLL_VIEW.test(name) && !/Horizontal/.test(name) && props?.scrollEnabled !== false
    const touched: Touched[] = path.flatMap(on =>
      [...device.gestures.values()]
        .filter(({view, config}) => view === on.tag && config.enabled !== false)
        .map(gesture => ({...gesture, on, state: BEGAN, isAwaiting: false})),
    )
    let isScriptHeard = true
    let scrolled: DrawnView | undefined
    let distance = 0

    const place = () => {
      const [x, y] = [START_X, START_Y + distance]
      return {x, y, absoluteX: x, absoluteY: y}
    }
    const isOver = ({state}: Touched) => state === END || state === FAILED || state === CANCELLED
    const isNative = ({name}: Touched) => name === 'NativeViewGestureHandler'
    const yields = ({config}: Touched) => !config.disallowInterruption
    const waitsFor = (one: Touched, other: Touched) =>
      one !== other &&
      !!(one.config.waitFor?.includes(other.tag) || other.config.blocksHandlers?.includes(one.tag))
    const bears = (one: Touched, other: Touched) =>
      one.config.simultaneousHandlers?.includes(other.tag) ||
      (isNative(one) && one.state === ACTIVE && yields(one) && other.state !== ACTIVE)
    const goTogether = (one: Touched, other: Touched) =>
      one === other || bears(one, other) || bears(other, one)

    function isEndedBy(one: Touched, active: Touched) {
      if (goTogether(one, active)) return false
      if (!one.isAwaiting && one.state !== ACTIVE) return true
      return isNative(one) ? yields(one) : isNative(active) && !yields(active)
    }

    function tell({tag, on, action}: Touched, name: string, details: object) {
      const event = {...RESTING, ...place(), translationY: distance, ...details, handlerTag: tag}
      if (action === OF_WORKLETS) thread.tell(name, on.tag, event)
      else device.emit(name, device.adopt(event))
    }

    function change(gesture: Touched, state: number) {
      const oldState = gesture.state
      gesture.state = state
      if (isOver(gesture))
        for (const other of touched) {
          if (!other.isAwaiting || !waitsFor(other, gesture)) continue
          if (state === END) change(other, CANCELLED)
          else activate(other)
        }
      tell(gesture, 'onGestureHandlerStateChange', {state, oldState})
    }

    function activate(gesture: Touched) {
      gesture.isAwaiting = touched.some(other => !isOver(other) && waitsFor(gesture, other))
      if (gesture.isAwaiting) return
      change(gesture, ACTIVE)
      for (const other of touched) if (!isOver(other) && isEndedBy(other, gesture)) change(other, CANCELLED)
      if (isNative(gesture) && isUpright(gesture.on)) scrolled = gesture.on
      endForScript()
    }

    function endForScript() {
      if (isScriptHeard) device.soon(() => device.tellTouch(target, 'cancel'))
      isScriptHeard = false
    }

    async function tellTouches(eventType: number) {
      const touch = {id: 0, ...place()}
      const touches = {
        changedTouches: [touch],
        allTouches: eventType === UP ? [] : [touch],
        numberOfTouches: 1,
      }
      for (const gesture of touched)
        if (gesture.config.needsPointerData && !isOver(gesture))
          tell(gesture, 'onGestureHandlerEvent', {eventType, ...touches})
      await sleep(SETTLE_MS)
      for (const [tag, state] of thread.decidedGestures()) {
        const gesture = touched.find(other => other.tag === tag)
        if (!gesture || isOver(gesture) || gesture.state === state) continue
        if (state === ACTIVE) activate(gesture)
        else change(gesture, state)
      }
    }

    function follow(gesture: Touched) {
      const {name, config, on} = gesture
      const isActive = gesture.state === ACTIVE
      if (name === 'LongPressGestureHandler' && Math.abs(distance) > (config.maxDist ?? LONG_PRESS_SLOP))
        change(gesture, isActive ? CANCELLED : FAILED)
      else if (isActive) tell(gesture, 'onGestureHandlerEvent', {state: ACTIVE})
      else if (name === 'PanGestureHandler' && !config.manualActivation) {
        const {failOffsetYStart, failOffsetYEnd, activeOffsetYStart, activeOffsetYEnd} = config
        if (distance < (failOffsetYStart ?? -Infinity) || distance > (failOffsetYEnd ?? Infinity))
          change(gesture, FAILED)
        else if (distance < (activeOffsetYStart ?? -Infinity) || distance > (activeOffsetYEnd ?? Infinity))
          activate(gesture)
      } else if (isNative(gesture) && isUpright(on) && Math.abs(distance) > SYSTEM_SLOP) activate(gesture)
    }

    /** The outermost list comes first, unless the script has given the finger to a view around it. */
    function scrollBySystem() {
      const taker = device.taker()
      const takerPlace = taker ? path.findIndex(({tag}) => tag === taker.view.tag) : -1
      const list = path.findLast(
        (view, place) => isUpright(view) && (takerPlace < 0 || (place >= takerPlace && !taker?.isAlone)),
      )
      if (!list || Math.abs(distance) <= SYSTEM_SLOP) return
      scrolled = list
      for (const gesture of touched) if (!isOver(gesture)) change(gesture, CANCELLED)
      endForScript()
    }

    device.soon(() => device.tellTouch(target, 'start'))
    for (const gesture of touched) tell(gesture, 'onGestureHandlerStateChange', {state: BEGAN, oldState: 0})
    await tellTouches(DOWN)

    pass(finger.rest ?? 0)
    await sleep(SETTLE_MS)
    for (const gesture of touched)
      if (
        gesture.name === 'LongPressGestureHandler' &&
        (gesture.config.minDurationMs ?? 500) <= (finger.rest ?? 0)
      )
        activate(gesture)

    while (distance !== finger.by) {
      distance += Math.sign(finger.by) * Math.min(STEP, Math.abs(finger.by - distance))
      await tellTouches(MOVE)
      for (const gesture of touched) if (!isOver(gesture) && !gesture.isAwaiting) follow(gesture)
      if (isScriptHeard) scrollBySystem()
      if (isScriptHeard) device.soon(() => device.tellTouch(target, 'move', place()))
      await sleep(SETTLE_MS)
    }

    await tellTouches(UP)
    for (const gesture of touched)
      if (!isOver(gesture)) change(gesture, gesture.state === ACTIVE ? END : FAILED)
    if (isScriptHeard) device.soon(() => device.tellTouch(target, 'end', place()))
    await sleep(SETTLE_MS)
    return scrolled
  }
