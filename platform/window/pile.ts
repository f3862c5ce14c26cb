export const FADING_MS = 300

/** How long a window may take to come or go. Without an animation it still has a turn of its own. */
const MOVING_MS = {none: 50, fade: FADING_MS + 50, slide: 600}

export interface Entry {
  /** The window on which it lies. Without it, it lies on the screen. */
  beneath?: Entry
  motion: keyof typeof MOVING_MS
  isWanted: boolean
  isShown: boolean
  show(isShown: boolean): void
}

const sleep = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/**
 * An iPhone's windows lie on each other and move one at a time. It loses what is to open where another lies already.
 * What is closed beneath another, or while it moves, stays unseen and takes every touch: the app is frozen. So each
 * waits here for its turn.
 */
export function createPile() {
  const entries = new Set<Entry>()
  /** The system's own windows. */
  const visitors = new Set<Entry>()
  let moving = 0

  const above = (beneath?: Entry) =>
    [...entries, ...visitors].find(entry => entry.isShown && entry.beneath === beneath)
  const isWanted = ({isWanted: isIt, beneath}: Entry): boolean => isIt && (!beneath || isWanted(beneath))

  function front() {
    let entry = above()
    while (entry && above(entry)) entry = above(entry)
    return entry
  }

  function canMove(entry: Entry) {
    if (entry.isShown) return !isWanted(entry) && !above(entry)
    return isWanted(entry) && entry.beneath?.isShown !== false && !above(entry.beneath)
  }

  function arrange() {
    const next = moving === 0 && [...entries].find(canMove)
    if (next) void move(next)
  }

  async function move(entry: Entry) {
    moving += 1
    entry.isShown = !entry.isShown
    entry.show(entry.isShown)
    await sleep(MOVING_MS[entry.motion])
    moving -= 1
    arrange()
  }

  return {
    /** Returns what takes it out when its element goes, and the window with it, without a turn. */
    add(entry: Entry) {
      entries.add(entry)
      return () => {
        entries.delete(entry)
        if (entry.isShown) void move({...entry, show() {}})
      }
    },
    want(entry: Entry, isIt: boolean) {
      entry.isWanted = isIt
      arrange()
    },

    /** For the system's own windows: they open in front, and answer before they have slid away. This ends after it. */
    async visit<Answer>(open: () => Promise<Answer>) {
      while (moving > 0) await sleep(MOVING_MS.none)
      const visitor: Entry = {
        beneath: front(),
        motion: 'slide',
        isWanted: true,
        isShown: false,
        show() {},
      }
      visitors.add(visitor)
      void move(visitor)
      try {
        return await open()
      } finally {
        visitors.delete(visitor)
        await move(visitor)
      }
    },
    /** A finger on the app shows that nothing of the system's lies over it, however late the answer comes. */
    noteTouch() {
      if (moving > 0) return
      visitors.clear()
      arrange()
    },
  }
}

export const pile = createPile()
