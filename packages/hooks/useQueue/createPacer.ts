/** Repeats a step until it says that it was the last. Started again soon after, it waits out the interval first. */
export function createPacer(step: () => {isLast: boolean}) {
  let repeat: ReturnType<typeof setInterval> | undefined
  let delayedStart: ReturnType<typeof setTimeout> | undefined
  let stoppedAt: number | undefined

  function stop() {
    clearTimeout(delayedStart)
    delayedStart = undefined
    if (repeat === undefined) return
    clearInterval(repeat)
    repeat = undefined
    stoppedAt = Date.now()
  }

  function tick() {
    if (step().isLast) stop()
  }

  function startNow(intervalMs: number) {
    delayedStart = undefined
    repeat = setInterval(tick, intervalMs)
    tick()
  }

  function start(intervalMs: number) {
    if (repeat !== undefined || delayedStart !== undefined) return
    const gap = stoppedAt === undefined ? 0 : Date.now() - stoppedAt
    if (gap > 0 && gap < intervalMs) delayedStart = setTimeout(() => startNow(intervalMs), intervalMs - gap)
    else startNow(intervalMs)
  }

  return {start, stop}
}
