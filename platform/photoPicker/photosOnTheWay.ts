import {createListeners} from '../phone/listeners'

/** The gallery has slid over the app by then: what is drawn beneath it is first seen when it has gone. */
const OPENING_MS = 1000

const changes = createListeners<void>()
let wait: {isShown: boolean} | undefined

/**
 * A phone first closes its gallery and then gets the photos, an iPhone from iCloud, which may take minutes. It doesn't
 * tell when the gallery has gone.
 */
export const photosOnTheWay = {
  isShown: () => !!wait?.isShown,
  watch: changes.add,
  /** Called when the gallery opens. Returns what ends the wait: the photos are there, or nobody has chosen any. */
  await() {
    const own = {isShown: false}
    // A gallery that never answers leaves no trace here when another one opens.
    wait = own
    const timer = setTimeout(() => {
      own.isShown = true
      changes.tellAll()
    }, OPENING_MS)
    changes.tellAll()
    return () => {
      clearTimeout(timer)
      if (wait !== own) return
      wait = undefined
      changes.tellAll()
    }
  },
}
