import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {
  APP_STARTED_DATE_KEY,
  APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY,
} from '@vandro/ke-common/storage/storageKeys'
import {areDatesEqualWithoutTime, tomorrow} from '@vandro/utils'

/** The day of the first start counts as the first. */
export async function isThirdDay() {
  const firstStart = await JsonStorage.read(APP_STARTED_DATE_KEY, '')
  return firstStart ? areDatesEqualWithoutTime(new Date(), tomorrow(tomorrow(new Date(firstStart)))) : false
}

/** How many different orders were opened on the day of the first start. */
export async function countFirstDayOrders() {
  return new Set(await JsonStorage.read<unknown[]>(APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY, [])).size
}
