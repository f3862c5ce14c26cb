import {createAction, createReducer} from '@reduxjs/toolkit'
import type {RootState} from '@vandro/ke-common/store/types'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    /** When the prompt to switch notifications on was last shown. */
    notificationPermission: {date: string | null}
  }
}

/** Both the type of the action and the key under which the state is stored. */
export const NOTIFICATION_BANNER_SHOWN = 'NOTIFICATION_BANNER_SHOWN'

export const notificationBannerShown = createAction(NOTIFICATION_BANNER_SHOWN)
export const notificationTurnOn = createAction('NOTIFICATION_TURN_ON')
export const notificationRemindLater = createAction('NOTIFICATION_REMIND_LATER')

export const notificationPermissionReducers = createReducer<RootState['notificationPermission']>(
  {date: null},
  on => on.addCase(notificationBannerShown, () => ({date: new Date().toISOString()})),
)
