import {combineReducers, type Reducer, type ReducersMapObject, type UnknownAction} from '@reduxjs/toolkit'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import {appReducers} from '@vandro/ke-common/store/appSlice'
import {chatReducer} from '@vandro/ke-common/store/imageGallery'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import {UINotifications} from '@vandro/ke-common/store/snackbarQueue'
import type {RootState} from '@vandro/ke-common/store/types'
import {interfaceData} from '~/entities/interface-data'
import {filtersList, filtersMap, isRtpMeLoading, me, messengersByRelType} from '~/entities/messenger'
import {orderDetailsMap} from '~/entities/order'
import {receivedPushArray} from '~/entities/pushes'
import {helpReducers, supportChat} from '~/entities/support'
import {appReviewReducers} from '~/modules/app-review'
import {ordersBoard} from '~/modules/bids'
import {oioReducers} from '~/modules/experience'
import {notificationPermissionReducers} from '~/modules/notification-permission'
import {currentProfile, portfolio} from '~/modules/portfolio'
import {iasStories} from '~/modules/stories'

const reducers: ReducersMapObject<RootState> = {
  ...appReducers,
  appReview: appReviewReducers,
  chat: chatReducer,
  currentProfile,
  filtersList,
  filtersMap,
  help: helpReducers,
  iasStories,
  interfaceData,
  isRtpMeLoading,
  me,
  messengersByRelType,
  notificationPermission: notificationPermissionReducers,
  oio: oioReducers,
  orderDetailsMap,
  ordersBoard,
  portfolio,
  receivedPushArray,
  shutters: shuttersReducers,
  supportChat,
  UINotifications,
}

const combined = combineReducers(reducers)

/** What belongs to the installation and not to the account, and so outlives a log-out. */
export type InstallationState = ReturnType<typeof installationStateOf>

function installationStateOf(state: RootState) {
  const {appReview, bidsCount, openedOrdersOnAppStartDay, notificationPermission} = state
  const {canOpenMapApplication, appFirstStartDate} = state
  return {
    appReview,
    bidsCount,
    openedOrdersOnAppStartDay,
    notificationPermission,
    canOpenMapApplication,
    appFirstStartDate,
  }
}

/** Every key that isn't given has its reducer's initial value. */
export const getAppEmptyState = (kept: Partial<InstallationState>) =>
  combined(kept, {type: '@@app/EMPTY_STATE'})

export const rootReducer: Reducer<RootState, UnknownAction> = (state, action) =>
  combined(state && logOutReact.match(action) ? getAppEmptyState(installationStateOf(state)) : state, action)
