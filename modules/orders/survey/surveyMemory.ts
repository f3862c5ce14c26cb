import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {MILLISECONDS_IN_DAY, noop} from '@vandro/utils'

/** The one survey that comes back. Stored under its key is the time until which it pauses; under others, true. */
const ORDERS_QUALITY = 'ORDERS_QUALITY'

const PAUSE_AFTER_SHOWING_MS = 14 * MILLISECONDS_IN_DAY
const PAUSE_AFTER_ANSWER_MS = 28 * MILLISECONDS_IN_DAY

// After a failed write the survey is only asked once more.
const store = (surveyKey: string, value: number | true) =>
  void StorageService.set(surveyKey, value).catch(noop)

/** Rejects when the phone's store can't be read. */
export async function isSurveyDue(surveyKey: string) {
  const stored = await StorageService.get(surveyKey)
  return !stored || (surveyKey === ORDERS_QUALITY && Number(stored) <= Date.now())
}

export function rememberSurveySeen(surveyKey?: string | null) {
  if (surveyKey === ORDERS_QUALITY) store(surveyKey, Date.now() + PAUSE_AFTER_SHOWING_MS)
}

export function rememberSurveyAnswered(surveyKey: string) {
  store(surveyKey, surveyKey === ORDERS_QUALITY ? Date.now() + PAUSE_AFTER_ANSWER_MS : true)
}
