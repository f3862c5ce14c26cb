/*
 * Holds the latest user info, replaced whole and not merged. It starts as {}, which
 * `initMessengers` takes to mean that no answer has come yet.
 */
import {createReducer} from '@reduxjs/toolkit'
import type {MeInfo} from '../types'
import * as actions from './actions'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    me: MeInfo
    /** No screen reads it. */
    isRtpMeLoading: boolean
  }
}

export const me = createReducer<MeInfo>({}, on => on.addCase(actions.gotMeInfo, (_, {payload}) => payload))

export const isRtpMeLoading = createReducer(false, on =>
  on.addCase(actions.isRtpMeLoading, (_, {payload}) => payload),
)
