import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {
  APP_START_DAY_ACTIVE_TIME_KEY,
  APP_STARTED_DATE_KEY,
  APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY,
  REQUESTED_MINUTES_ACTIVE_ON_APP_START_DAY,
} from '@vandro/ke-common/storage/storageKeys'
import type {AppStore} from '@vandro/ke-common/store/types'
import {MILLISECONDS_IN_MINUTE} from '@vandro/utils'
import {isToday} from '@vandro/utils/calendar'
import {save} from './save'

type Store = Pick<AppStore, 'getState'>

interface Count {
  /** The opening and the hiding that it was made for. */
  occasion: string
  at: number
  total: Promise<number>
}

/** By `getState`, the one thing that the store shares with what its middlewares are given. */
const lastCounts = new WeakMap<Store['getState'], Count>()

export async function saveDefaultStartDateAndActiveTime() {
  if (await JsonStorage.getItem(APP_STARTED_DATE_KEY)) return
  void save(APP_STARTED_DATE_KEY, new Date())
  void save(APP_START_DAY_ACTIVE_TIME_KEY, 0)
}

export async function saveOpenedOrdersOnAppStartDay(ids: string[]) {
  if (await isFirstDay()) await save(APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY, ids)
}

/**
 * Adds the minutes since the app was opened to those of the first day and gives the sum; 0 on other days, and once
 * enough have been counted. The store and the analytics both ask at each hiding, and iOS reports a hiding twice:
 * those who ask on one occasion share one answer, and no minute is counted again.
 */
export function updateAppStartDayTotalActiveTime({getState}: Store) {
  const {appLastOpenedDate, appLastHideDate} = getState()
  const occasion = `${appLastOpenedDate} ${appLastHideDate}`
  const last = lastCounts.get(getState)
  if (last?.occasion === occasion) return last.total

  const at = Date.now()
  const since = Math.max(Date.parse(appLastOpenedDate), last?.at ?? 0)
  // Absolute, for the phone's clock may have been set back.
  const total = Promise.resolve(last?.total).then(() =>
    addMinutes(Math.abs(at - since) / MILLISECONDS_IN_MINUTE),
  )
  lastCounts.set(getState, {occasion, at, total})
  return total
}

async function addMinutes(minutes: number) {
  if (!(await isFirstDay())) return 0
  const counted = await JsonStorage.read(APP_START_DAY_ACTIVE_TIME_KEY, 0)
  if (counted >= REQUESTED_MINUTES_ACTIVE_ON_APP_START_DAY) return 0
  await save(APP_START_DAY_ACTIVE_TIME_KEY, counted + minutes)
  return counted + minutes
}

async function isFirstDay() {
  const firstStart = await JsonStorage.read(APP_STARTED_DATE_KEY, '')
  return isToday(new Date(firstStart))
}
