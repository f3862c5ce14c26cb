import {LogTags, logger} from '@vandro/ke-logger'
import {MILLISECONDS_IN_SECOND} from '@vandro/utils'
import {PerformanceService} from './PerformanceService'

interface FinishedMark {
  performanceKey: string
  seconds: number
}

const logFailure = (error: unknown, message: string) =>
  logger.error({msgData: {error}}, `${LogTags.PerformanceFacade} ${message}`)

/** Times named spans of work, and logs those whose keys are accepted. */
export class PerformanceFacade {
  private readonly trackingKeys = new Map<string, {date: number}>()
  /** Marks that ended before the accepted keys were known. */
  private readonly trackingQueue: FinishedMark[] = []
  private acceptableKeys?: readonly string[]

  /** Start-up calls it once the logger stands, so that the marks of the start itself aren't lost. */
  async loadAcceptableKeys() {
    try {
      this.handleAcceptableKeys(await PerformanceService.fetchAcceptableKeys())
    } catch (error) {
      logFailure(error, 'Failed to load acceptable keys')
    }
  }

  handleAcceptableKeys(keys: readonly string[]) {
    this.acceptableKeys = keys
    for (const mark of this.trackingQueue.splice(0)) this.report(mark)
  }

  /** A running mark of the same key starts afresh. */
  startTracking(key: string) {
    try {
      this.trackingKeys.set(key, {date: Date.now()})
    } catch (error) {
      logFailure(error, 'Failed to start tracking')
    }
  }

  stopTracking(key: string) {
    const seconds = this.stopTrackingBase(key)
    if (seconds) this.report({performanceKey: key, seconds})
  }

  /** Ends the mark without a record. Gives its seconds, or null when none runs. */
  stopTrackingBase(key: string) {
    const start = this.trackingKeys.get(key)
    this.trackingKeys.delete(key)
    return start ? (Date.now() - start.date) / MILLISECONDS_IN_SECOND : null
  }

  private report(mark: FinishedMark) {
    if (!this.acceptableKeys) this.trackingQueue.push(mark)
    else if (this.acceptableKeys.includes(mark.performanceKey)) {
      const duration = Math.round(mark.seconds * MILLISECONDS_IN_SECOND)
      logger.info({event: {action: mark.performanceKey, duration}}, 'Performance')
    }
  }
}

export const performanceFacade = new PerformanceFacade()

/** For marks in the midst of other work, from which the odd names set them apart. */
export const $$_startPerf = (key: string) => performanceFacade.startTracking(key)

export const $$_stopPerf = (key: string) => performanceFacade.stopTracking(key)

/** Marks the work until it has ended, well or not. */
export async function measure<Result>(key: string, work: () => Promise<Result>) {
  $$_startPerf(key)
  try {
    return await work()
  } finally {
    $$_stopPerf(key)
  }
}
