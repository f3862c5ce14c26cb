import {createObservable} from './observable'

interface WriteStep {
  isDue(): boolean
  run(): Promise<void>
}

/**
 * Runs a queue's writes one at a time, round after round while any has work, so that a stream of saves holds up no
 * update and no delete. After a failure it rests until `resume`: trying again at once would be a hot loop.
 */
export function createWriter(steps: WriteStep[], onFailure: () => void) {
  const [isIdle, setIdle] = createObservable(true)
  let isResting = false

  const hasWork = () => !isResting && steps.some(step => step.isDue())

  function rest() {
    isResting = true
    onFailure()
  }

  async function work() {
    setIdle(false)
    // The caller goes on at once, and all that it adds in the same breath is written together.
    await Promise.resolve()
    while (hasWork()) {
      for (const step of steps) if (step.isDue()) await step.run().catch(rest)
    }
    setIdle(true)
  }

  function attempt() {
    if (isIdle.getState() && hasWork()) void work()
  }

  function resume() {
    isResting = false
    attempt()
  }

  return {isIdle, attempt, resume}
}
