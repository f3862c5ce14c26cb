import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {
  BIDS_COUNT_KEY,
  PROFILE_KEY,
  REVIEW_BANNER_KEY,
  STORAGE_AUTH,
  STORAGE_DEVICE_TOKEN,
  STORAGE_QRCODE_CONFIG,
  STORAGE_REGISTERED_VIA_RKE,
  STORAGE_SHOWN_SUBSCRIPTIONS_BANNER_TEXTS,
} from '@vandro/ke-common/storage/storageKeys'
import {afterReducers} from '@vandro/ke-common/store/afterReducers'
import {
  appInactive,
  appStarted,
  logOutReact,
  orderIsOpened,
  reviewBannerShowed,
  sentBid,
} from '@vandro/ke-common/store/appActions'
import {resetStandsConfigs, saveStandsConfig} from '@vandro/ke-common/store/standsActions'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {acceptStandConfig} from '@vandro/network/config/standConfig'
import {deleteToken} from '@vandro/network/session/tokenStorage'
import {NOTIFICATION_BANNER_SHOWN, notificationBannerShown} from '~/modules/notification-permission'
import {PURPOSE_KEY} from '~/platform/photoPicker/contract'
import {updates} from '~/platform/updates'
import {
  saveDefaultStartDateAndActiveTime,
  saveOpenedOrdersOnAppStartDay,
  updateAppStartDayTotalActiveTime,
} from '../firstDay'
import {save} from '../save'

const ACCOUNT_KEYS = [
  STORAGE_AUTH,
  STORAGE_SHOWN_SUBSCRIPTIONS_BANNER_TEXTS,
  PROFILE_KEY,
  STORAGE_REGISTERED_VIA_RKE,
  STORAGE_DEVICE_TOKEN,
  PURPOSE_KEY,
]

/** Writes to the storage what an action has changed. Nothing waits for it. */
export const storageSaver = afterReducers((action, store) => {
  const state = store.getState()

  if (logOutReact.match(action)) {
    deleteToken().catch(logAs('Logout removeItems error'))
    for (const key of ACCOUNT_KEYS) void JsonStorage.removeItem(key)
  }

  if (appStarted.match(action)) void saveDefaultStartDateAndActiveTime()
  if (appInactive.match(action)) void updateAppStartDayTotalActiveTime(store)
  if (orderIsOpened.match(action)) void saveOpenedOrdersOnAppStartDay(state.openedOrdersOnAppStartDay)

  if (sentBid.match(action) || reviewBannerShowed.match(action)) void save(BIDS_COUNT_KEY, state.bidsCount)
  if (reviewBannerShowed.match(action)) void save(REVIEW_BANNER_KEY, state.appReview)
  if (notificationBannerShown.match(action))
    void save(NOTIFICATION_BANNER_SHOWN, state.notificationPermission)

  if (saveStandsConfig.match(action)) {
    JsonStorage.saveItem(STORAGE_QRCODE_CONFIG, acceptStandConfig(action.payload))
      .then(() => updates.reload())
      .catch(logAs('Ошибка сохранения qrCodeConfig в dataStore'))
  }
  if (resetStandsConfigs.match(action)) {
    JsonStorage.removeItem(STORAGE_QRCODE_CONFIG)
      .then(() => updates.reload())
      .catch(logAs('Ошибка очистки qrCodeConfig из dataStore'))
  }
})

const logAs = (message: string) => (error: unknown) =>
  logger.error({error, tags: [DomainEnum.KE_AUTH, DomainEnum.KE_CORE]}, message)
