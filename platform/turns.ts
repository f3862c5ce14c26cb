/**
 * Gives a function that runs steps one after another, each when the one before has ended, however it ended. Steps of
 * different keys don't wait for each other.
 */
export function createTurns() {
  const lastSteps = new Map<string, Promise<unknown>>()

  return function inTurn<Result>(step: () => Result | Promise<Result>, key = ''): Promise<Result> {
    const result = Promise.resolve(lastSteps.get(key)).then(step)
    const forget = () => lastSteps.get(key) === ended && lastSteps.delete(key)
    const ended: Promise<unknown> = result.then(forget, forget)
    lastSteps.set(key, ended)
    return result
  }
}
