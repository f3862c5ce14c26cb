/**
 * Deals out repeatable chance: the same seed gives the same sequence. All helpers draw from one
 * shared state, one step a call, so an added or removed call changes every later result.
 */
export type Random = ReturnType<typeof seeded>

/** Chance that falls the same way at each start, by the algorithm "mulberry32". */
export function seeded(seed: number) {
  let state = Math.imul(seed + 1, 0x9e3779b1)

  function next() {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }

  return {
    next,
    chance: (share: number) => next() < share,
    // Both ends can come up: `between(1, 12)` with 0.99 drawn gives 1 + floor(11.88) = 12.
    between: (least: number, most: number) => least + Math.floor(next() * (most - least + 1)),
    pick<T>(choices: readonly T[]): T {
      const [choice] = choices.slice(Math.floor(next() * choices.length))
      if (choice === undefined) throw new Error('There is nothing to choose from')
      return choice
    },
  }
}
