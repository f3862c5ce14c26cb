/*
 * Holds the pushes that wait for the in-app banner. `pushReceived` puts one in front, and
 * `allInAppPushesShown` empties the list at once.
 */
import {createAction, createReducer} from '@reduxjs/toolkit'
import type {RootState} from '@vandro/ke-common/store/types'
import type {ParsedNotification} from './payload/ParsedNotification'

/**
 * The selector below reads this key, so the reducer must be mounted in the store under the same
 * name.
 */
declare module '@vandro/ke-common/store/types' {
  interface RootState {
    /** Pushes that wait for the in-app banner, the newest first. */
    receivedPushArray: ParsedNotification[]
  }
}

export const pushReceived = createAction('PUSH_RECEIVED', (pushObject: ParsedNotification) => ({
  payload: {pushObject},
}))

export const allInAppPushesShown = createAction('ALL_PUSHES_SHOWN')

/**
 * Nothing is filtered or cut off: a push dispatched twice stands in the list twice.
 */
export const receivedPushArray = createReducer<ParsedNotification[]>([], on =>
  on
    .addCase(pushReceived, (pushes, {payload}) => [payload.pushObject, ...pushes])
    .addCase(allInAppPushesShown, () => []),
)

export const getReceivedPushArray = (state: RootState) => state.receivedPushArray
