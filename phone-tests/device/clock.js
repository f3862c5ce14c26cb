/** The phone's timers and the turns of its script. The script runs only within `tick`. */
module.exports = ({now, slept, fault}) => {
  const RealDate = Date
  class ShiftedDate extends RealDate {
    constructor(...parts) {
      super(...(parts.length > 0 ? parts : [ShiftedDate.now()]))
    }
    static now() {
      return RealDate.now() + slept()
    }
  }
  globalThis.Date = ShiftedDate

  const timers = new Map()
  let lastId = 0

  function start(run, delay, args = [], every = undefined) {
    lastId += 1
    timers.set(lastId, {at: now() + Math.max(0, Number(delay) || 0), run, args, every})
    return lastId
  }
  const stop = id => void timers.delete(id)
  const soon = run => start(run, 0)

  /** Runs what is due, and tells how long the rest can wait. */
  function tick() {
    const time = now()
    for (const [id, timer] of [...timers]) {
      if (timer.at > time || !timers.has(id)) continue
      if (timer.every) timer.at = time + timer.every
      else stop(id)
      try {
        timer.run(...timer.args)
      } catch (error) {
        fault(`uncaught: ${error?.message}`, error)
      }
    }
    return Math.min(...[...timers.values()].map(({at}) => at)) - now()
  }

  /** React's work goes on in later turns until nothing is left of it. */
  function schedule(task) {
    const rest = task.callback?.(false)
    if (typeof rest !== 'function') return
    task.callback = rest
    soon(() => schedule(task))
  }

  Object.assign(globalThis, {
    setTimeout: (run, delay, ...args) => start(run, delay, args),
    setInterval: (run, delay, ...args) => start(run, delay, args, Math.max(1, Number(delay) || 1)),
    clearTimeout: stop,
    clearInterval: stop,
    requestAnimationFrame: run => start(() => run(now()), 16),
    cancelAnimationFrame: stop,
    performance: {now},
    nativePerformanceNow: now,
    nativeRuntimeScheduler: {
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
      unstable_scheduleCallback(_priority, callback) {
        const task = {callback}
        soon(() => schedule(task))
        return task
      },
      unstable_cancelCallback(task) {
        task.callback = undefined
      },
      unstable_shouldYield: () => false,
      unstable_requestPaint() {},
      unstable_now: now,
      unstable_getCurrentPriorityLevel: () => 3,
    },
  })

  return {start, stop, soon, tick}
}
