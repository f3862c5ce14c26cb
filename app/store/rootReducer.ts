import {combineReducers, type Reducer, type ReducersMapObject, type UnknownAction} from '@reduxjs/toolkit'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import {appReducers} from '@vandro/ke-common/store/appSlice'
import {chatReducer} from '@vandro/ke-common/store/imageGallery'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import {UINotifications} from '@vandro/ke-common/store/snackbarQueue'
import type {RootState} from '@vandro/ke-common/store/types'
import {interfaceData} from '~/entities/interface-data/interfaceData'
import {orderDetailsMap} from '~/entities/ke-orders-entity/redux/orderDetailsMap'
import {currentProfile} from '~/entities/ke-profile-entity/currentProfile'
import {filtersList, filtersMap} from '~/entities/messenger/store/filters'
import {isRtpMeLoading, me} from '~/entities/messenger/store/me'
import {messengersByRelType} from '~/entities/messenger/store/messengersByRelType'
import {receivedPushArray} from '~/entities/pushes/receivedPushArray'
import {helpReducers} from '~/entities/support/help'
import {supportChat} from '~/entities/support/supportChat'
import {appReviewReducers} from '~/modules/app-review/appReview'
import {ordersBoard} from '~/modules/bids/ordersBoard'
import {notificationPermissionReducers} from '~/modules/notification-permission/notificationPermission'
import {portfolio} from '~/modules/portfolio/portfolio'
import {iasStories} from '~/modules/stories/iasStories'

// Each reducer comes from a file of its own, never through a feature's index: that would load the feature's screens.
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
