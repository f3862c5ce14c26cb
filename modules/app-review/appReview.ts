import {createReducer} from '@reduxjs/toolkit'
import {APP_VER} from '@vandro/ke-common/release/versions'
import {reviewBannerShowed} from '@vandro/ke-common/store/appActions'
import type {RootState} from '@vandro/ke-common/store/types'
import {isWeeksPassed} from '@vandro/utils'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    appReview: AppReview
  }
}

const REVIEW_BANNER_TYPES = {INITIAL: 'INITIAL', POSITIVE: 'POSITIVE', NEGATIVE: 'NEGATIVE'} as const

/** Reactions, the e-mail and the opened store come only from records that earlier versions stored. */
export interface AppReview {
  type: keyof typeof REVIEW_BANNER_TYPES | null
  emailSent: boolean | null
  applicationStoreOpened: boolean | null
  /** When the specialist was last asked for a review. */
  date: string | null
  lastAppVersionBannerShown: string | null
}

const BIDS_BEFORE_ASKING = 3

export const NEVER_ASKED: AppReview = {
  type: null,
  emailSent: null,
  applicationStoreOpened: null,
  date: null,
  lastAppVersionBannerShown: null,
}

export const appReviewReducers = createReducer(NEVER_ASKED, on =>
  on.addCase(reviewBannerShowed, review => {
    review.type ||= REVIEW_BANNER_TYPES.INITIAL
    review.date = new Date().toISOString()
    review.lastAppVersionBannerShown = APP_VER
  }),
)

export function canShowReviewBanner({appReview, bidsCount}: Pick<RootState, 'appReview' | 'bidsCount'>) {
  if (appReview.applicationStoreOpened || bidsCount < BIDS_BEFORE_ASKING) return false
  return !appReview.date || isWeeksPassed(new Date(appReview.date), weeksToWait(appReview))
}

function weeksToWait({type, lastAppVersionBannerShown: shownOn}: AppReview) {
  if (type === REVIEW_BANNER_TYPES.INITIAL) return 1
  // Compared as texts, so "1.99.0" counts as later than "1.150.0". It matters only for old records, and by a week.
  return type === REVIEW_BANNER_TYPES.NEGATIVE && shownOn && shownOn < APP_VER ? 3 : 2
}
