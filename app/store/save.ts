import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {
  APP_START_DAY_ACTIVE_TIME_KEY,
  APP_STARTED_DATE_KEY,
  APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY,
  BIDS_COUNT_KEY,
  REVIEW_BANNER_KEY,
} from '@vandro/ke-common/storage/storageKeys'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {NOTIFICATION_BANNER_SHOWN} from '~/modules/notification-permission'

/** What the store writes, as the log of a failed write names it. */
const SAVED = {
  [APP_STARTED_DATE_KEY]: {what: 'дня первого открытия приложения', tags: []},
  [APP_START_DAY_ACTIVE_TIME_KEY]: {what: 'активного времени приложения', tags: []},
  [APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY]: {what: 'количества заказов', tags: [DomainEnum.KE_BOARD]},
  [BIDS_COUNT_KEY]: {what: 'количества заявок', tags: [DomainEnum.KE_ORDER_BID]},
  [REVIEW_BANNER_KEY]: {what: 'ReviewBannerInfo', tags: [DomainEnum.KE_BOARD]},
  [NOTIFICATION_BANNER_SHOWN]: {what: 'NotificationPermissionState', tags: [DomainEnum.KE_TECH]},
}

/** Never fails: the state stays as it is, and the failure is logged. */
export async function save(key: keyof typeof SAVED, value: unknown) {
  try {
    await JsonStorage.saveItem(key, value)
  } catch (error) {
    const {what, tags} = SAVED[key]
    logger.warn({error, tags: [...tags, DomainEnum.KE_CORE]}, `Ошибка при записи ${what} в хранилище`)
  }
}
