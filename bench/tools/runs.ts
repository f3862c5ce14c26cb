const RUNS = 5

export interface Runs<T> {
  app: T[]
  reference: T[]
}

/** Measures both in turns, so that a busy moment of this machine falls on both. */
export async function inTurns<T>(
  app: () => Promise<T>,
  reference: () => Promise<T>,
  times = RUNS,
): Promise<Runs<T>> {
  const runs: Runs<T> = {app: [], reference: []}
  for (let run = 0; run < times; run++) {
    runs.app.push(await app())
    runs.reference.push(await reference())
  }
  return runs
}

/** As many runs of one thing alone. */
export async function repeatedly<T>(run: () => Promise<T>) {
  const results: T[] = []
  while (results.length < RUNS) results.push(await run())
  return results
}

/** One figure out of each run. */
export const pick = <T>({app, reference}: Runs<T>, figure: (run: T) => number): Runs<number> => ({
  app: app.map(figure),
  reference: reference.map(figure),
})
