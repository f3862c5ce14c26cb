/**
 * People tap twice. The second tap would fall on whatever the first has brought or uncovered, and that can take an order
 * or charge a card. So a tap near another one counts only on what was pressed then and still stands.
 */

/** Both a browser's elements and a phone's views are such. */
export interface Pressed {
  readonly isConnected: boolean
  readonly parentElement: Pressed | null
  readonly textContent: string | null
  getBoundingClientRect(): {height: number}
}

export interface Tap {
  /** The innermost thing under the finger. */
  target: Pressed
  x: number
  y: number
  /** When the finger came down, in milliseconds. Not by the phone's clock, which may be set back. */
  at: number
}

/** From one tap to the next: a hasty finger and an impatient one are quicker. */
export const SECOND_TAP_MS = 800

/** From a button's coming to a press that can be meant for it. */
const LOOK_MS = 500

/** In points: two taps of one finger lie closer. */
const NEAR = 30

/** In points: a finger that has gone further drags. */
export const SLOP = 10

/** One button with its icon and label, or a row of such. Whatever joins things over a greater height is a screen. */
const HIGHEST_BUTTON = 80

export function createSecondTapRule() {
  let last: (Tap & {label: string | null}) | undefined
  return {
    /** The finger has tapped here just before. */
    isRepeated: (tap: Tap) => !!last && tap.at - last.at <= SECOND_TAP_MS && isNear(last, tap),
    isSecond(tap: Tap) {
      if (!last || !isNear(last, tap)) return false
      // A slow answer may bring a button long after the first tap, and under an impatient second one.
      if (!this.isRepeated(tap)) return hasJustCome(tap.target) && !isSameThing(last.target, tap.target)
      // A button that reads otherwise by now does something else.
      const hasChanged = labelOf(last.target) !== last.label && !areBackArrows(last.target, tap.target)
      return hasChanged || !isSameThing(last.target, tap.target)
    },
    /** The finger was lifted where it had come down. */
    note(tap: Tap) {
      last = {...tap, label: labelOf(tap.target)}
    },
    /** Who has typed since the last tap taps anew, also on a button that the text has brought back. */
    noteTyping() {
      last = undefined
    },
  }
}

const isNear = (first: Tap, second: Tap) => Math.hypot(second.x - first.x, second.y - first.y) <= NEAR

const withParents = (thing: Pressed | null): Pressed[] =>
  thing ? [thing, ...withParents(thing.parentElement)] : []

export function isSameThing(first: Pressed, second: Pressed) {
  if (areBackArrows(first, second)) return true
  if (!first.isConnected) return false
  const aroundSecond = new Set(withParents(second))
  const common = withParents(first).find(thing => aroundSecond.has(thing))
  if (!common || common === first || common === second) return !!common
  return isButton(common)
}

const isButton = (thing: Pressed) => thing.getBoundingClientRect().height <= HIGHEST_BUTTON

/** The text of a screen or a map may change between any two taps. */
const labelOf = (thing: Pressed) => (isButton(thing) ? thing.textContent : null)

const backArrows = new WeakSet<object>()

/** For the `ref` of what holds a back arrow: pressed quickly, it leads back over several screens. */
export const asBackArrow = (view: object | null) => {
  if (view) backArrows.add(view)
}

const areBackArrows = (...things: Pressed[]) =>
  things.every(thing => withParents(thing).some(view => backArrows.has(view)))

const buttonsCameAt = new WeakMap<object, number>()

/** For the `ref` of a button. */
export const asButton = (view: object | null) => {
  if (view) buttonsCameAt.set(view, performance.now())
}

const hasJustCome = (thing: Pressed) =>
  withParents(thing).some(view => performance.now() - (buttonsCameAt.get(view) ?? -LOOK_MS) < LOOK_MS)
