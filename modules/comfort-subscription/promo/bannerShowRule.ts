import {MILLISECONDS_IN_DAY, MILLISECONDS_IN_HOUR} from '@vandro/utils'

const SHOWS_IN_COUNT = 10
const PAUSE_BETWEEN_SHOWS = MILLISECONDS_IN_HOUR
const PAUSE_BETWEEN_COUNTS = 7 * MILLISECONDS_IN_DAY

interface ShowRecord {
  showCounter: number
  lastShowTimestamp: number
  /** When the count began. Nothing reads it. */
  startCounterTimestamp: number
}

export const NEVER_SHOWN: ShowRecord = {showCounter: 0, lastShowTimestamp: 0, startCounterTimestamp: 0}

/** The record after one more show, or null when the banner may not show now. */
export function countShow(record: ShowRecord, now: number): ShowRecord | null {
  if (record.lastShowTimestamp < now - PAUSE_BETWEEN_COUNTS)
    return {showCounter: 1, lastShowTimestamp: now, startCounterTimestamp: now}
  if (record.showCounter < SHOWS_IN_COUNT && record.lastShowTimestamp < now - PAUSE_BETWEEN_SHOWS)
    return {...record, showCounter: record.showCounter + 1, lastShowTimestamp: now}
  return null
}
