import {createListeners} from './phone/listeners'

/** A single loss is mostly the phone's own, and soon over. */
const SHORT_PAUSE_MS = 1000
/** So many phones lose a server at once that they must not come back together. */
const SPREAD_MS = 75_000
const LONGEST_SPREAD_MS = 600_000

const impatient = createListeners<void>()

/** Ends all pauses, and the next begin with the shortest: the specialist or the network has come back. */
export const endPauses = () => impatient.tellAll()

/** For what asks by itself at such a time. Gives the function that removes the listener. */
export const onPausesEnd = impatient.add

/** Somewhere in a time that doubles with each failure in a row. */
export function pauseAfter(failures: number) {
  if (failures === 1) return SHORT_PAUSE_MS * (0.5 + Math.random())
  return Math.random() * Math.min(SPREAD_MS * 2 ** (failures - 2), LONGEST_SPREAD_MS)
}

/**
 * How long something that repeats by itself leaves a server alone which has refused it or can't be reached. Not for what
 * a person does.
 */
export function createPatience() {
  let failures = 0
  let isHurried = false
  let pause: Promise<void> | undefined
  let end = () => {}

  return {
    isOver: () => !pause,
    /** Resolves at once when there is no pause. */
    untilOver: () => pause ?? Promise.resolve(),
    fail() {
      failures += 1
      end()
      pause = new Promise(resolve => {
        const timer = setTimeout(() => end(), isHurried ? SHORT_PAUSE_MS : pauseAfter(failures))
        const stopListening = impatient.add(() => {
          failures = 0
          end()
        })
        end = () => {
          clearTimeout(timer)
          stopListening()
          pause = undefined
          resolve()
        }
      })
    },
    succeed() {
      failures = 0
      end()
    },
    /** Somebody looks at what is missing: no pause is a long one until the returned function is called. */
    hurry() {
      isHurried = true
      end()
      return () => {
        isHurried = false
      }
    },
  }
}

export type Patience = ReturnType<typeof createPatience>
