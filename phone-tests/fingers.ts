export interface SecondThread {
  awaited(): {event: string; tag: number}[]
  tell(event: string, tag: number | undefined, payload: object): void
  /** What it has decided since the last call: a gesture's tag, and its new state. */
  decidedGestures(): [tag: number, state: number][]
}

const scrolledTo = (y: number) => ({
  contentOffset: {x: 0, y},
  contentSize: {width: 412, height: 3000},
  layoutMeasurement: {width: 412, height: 800},
  contentInset: {top: 0, left: 0, bottom: 0, right: 0},
  velocity: {x: 0, y: 1},
  zoomScale: 1,
})

const keyboardAt = (progress: number) => ({height: 300 * progress, progress, duration: 250, target: 1})

export const RESTING = {
  x: 100,
  y: 100,
  absoluteX: 100,
  absoluteY: 300,
  translationX: 0,
  translationY: 0,
  velocityX: 0,
  velocityY: 0,
  numberOfPointers: 1,
  pointerInside: true,
  scale: 1,
  velocity: 0,
  focalX: 100,
  focalY: 100,
  duration: 200,
  rotation: 0,
  anchorX: 0,
  anchorY: 0,
}

/** The states of a gesture, as the library numbers them. */
export const [FAILED, BEGAN, CANCELLED, ACTIVE, END] = [1, 2, 3, 4, 5]

/** A tap, a swipe and a pinch at once: each handler takes what it knows. */
const MOVES = [
  {state: BEGAN, oldState: 0},
  {state: ACTIVE, oldState: BEGAN},
  {state: ACTIVE, translationX: -60, translationY: 30, scale: 1.4},
  {state: ACTIVE, translationX: -200, translationY: 220, scale: 2},
  {
    state: END,
    oldState: ACTIVE,
    translationX: -200,
    translationY: 220,
    velocityX: -900,
    velocityY: 900,
    scale: 2,
  },
].map(move => ({...RESTING, ...move}))

/** Scrolls, taps, pulls and pinches everything that listens on the second thread, and lets the keyboard come and go. */
export const createFingers = (thread: SecondThread, gestures: Map<number, unknown>) => () => {
  for (const {event, tag} of thread.awaited()) {
    const tell = (payload: object) => thread.tell(event, tag, payload)
    if (/scroll/i.test(event)) [0, 40, 900, 2200, 10].map(scrolledTo).forEach(tell)
    if (/keyboard/i.test(event)) [0, 0.5, 1, 0].map(keyboardAt).forEach(tell)
    if (/GestureHandler/.test(event))
      for (const handlerTag of gestures.keys()) for (const move of MOVES) tell({...move, handlerTag})
  }
}
