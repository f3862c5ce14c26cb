/*
 * Builds the Redux store with a first state made of the empty state, the values kept in storage
 * and the answer to whether a map application can be opened. All of this is gathered before the
 * store exists, which is why creating it is asynchronous and no action is needed to load it. The
 * middlewares are then put in an order that matters.
 */
import {configureStore} from '@reduxjs/toolkit'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {
  APP_STARTED_DATE_KEY,
  APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY,
  BIDS_COUNT_KEY,
  REVIEW_BANNER_KEY,
} from '@vandro/ke-common/storage/storageKeys'
import type {AppStore} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {canOpenMapApplication} from '~/entities/geo'
import {NOTIFICATION_BANNER_SHOWN} from '~/modules/notification-permission'
import {likeUsual} from '~/platform/keyValueStore/readStored'
import {badge} from './middlewares/badge'
import {errorCatch} from './middlewares/errorCatch'
import {freshOrdersChecker} from './middlewares/freshOrdersChecker'
import {logOutHandler, logOutHandlerAdapter} from './middlewares/logOutHandlers'
import {messagesClean} from './middlewares/messagesClean'
import {messengersSort} from './middlewares/messengersSort'
import {showUINotificationMiddleware} from './middlewares/showUINotificationMiddleware'
import {storageSaver} from './middlewares/storageSaver'
import {getAppEmptyState, type InstallationState, rootReducer} from './rootReducer'

/** Behind the error guard and the thunks, outermost first. */
const SIDE_WORK = [
  storageSaver,
  badge,
  messengersSort,
  messagesClean,
  logOutHandler,
  logOutHandlerAdapter,
  freshOrdersChecker,
  showUINotificationMiddleware,
]

/** Which key of the state is read from which key of the storage. */
const STORED_KEYS = Object.entries({
  appReview: REVIEW_BANNER_KEY,
  bidsCount: BIDS_COUNT_KEY,
  openedOrdersOnAppStartDay: APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY,
  notificationPermission: NOTIFICATION_BANNER_SHOWN,
  appFirstStartDate: APP_STARTED_DATE_KEY,
} satisfies Partial<Record<keyof InstallationState, string>>)

export async function configureAppStore(): Promise<AppStore> {
  // `errorCatch` is prepended so that its `try` encloses the thunks, the side work and the
  // reducers. The side work stands behind the thunks, so it meets plain actions and never the
  // thunk functions. A promise that rejects later is outside that `try`.
  return configureStore({
    reducer: rootReducer,
    preloadedState: await getAppInitialState(),
    // The state holds callbacks on purpose, and walking it after each action would slow development builds down.
    middleware: withThunks =>
      withThunks({serializableCheck: false, immutableCheck: false}).prepend(errorCatch).concat(SIDE_WORK),
  })
}

async function getAppInitialState() {
  // The two do not depend on each other and run side by side. `askForMaps` handles its own
  // failure, so it cannot make the whole fail.
  const [stored, canOpenMaps] = await Promise.all([getAppInitStoreData(), askForMaps()])
  return getAppEmptyState({...stored, canOpenMapApplication: canOpenMaps})
}

async function getAppInitStoreData(): Promise<Partial<InstallationState>> {
  // One read fetches all the keys; a key without an entry gives undefined.
  const stored = await JsonStorage.multiGet(STORED_KEYS.map(([, storageKey]) => storageKey))
  // Serves as the pattern for what is read: `bidsCount`, for example, passes what lies under
  // `BIDS_COUNT_KEY` to `likeUsual` together with the `bidsCount` of the empty state.
  const usual: Record<string, unknown> = {...getAppEmptyState({})}
  return Object.fromEntries(
    STORED_KEYS.map(([key, storageKey]) => [key, likeUsual(stored?.[storageKey], usual[key])]),
  )
}

/**
 * A failed check counts as no map application, so the store is still created.
 */
async function askForMaps() {
  try {
    return await canOpenMapApplication()
  } catch (error) {
    logger.warn({msgData: {error}, tags: [DomainEnum.KE_CORE]}, 'Failed to ask canOpenMapApplication')
    return false
  }
}
