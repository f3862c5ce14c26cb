/*
 * Reads the interface data from the store. Most selectors come from `field` and return the stored
 * value as it is, undefined until an answer brings it; two flags put a default in its place.
 */
import type {RootState} from '@vandro/ke-common/store/types'
import type {InterfaceData} from './types'

/**
 * The generic name gives each selector the type of its own field. The value is not copied, so its
 * reference changes only when the store's does.
 */
const field =
  <Name extends keyof InterfaceData>(name: Name) =>
  (state: RootState) =>
    state.interfaceData.data[name]

export const getPromoData = field('promoData')
export const getInfoData = field('infoData')
export const getNavigationBadges = field('navigationBadges')
export const getNavigationActiveModerations = field('activeModerations')
export const getReferralBanner = field('referralBanner')
export const getBalanceRefillRestrictions = field('balanceRefillRestriction')
export const getBalanceRefillForbidden = field('balanceRefillForbidden')

export const getIsZelkoStandardActive = (state: RootState) =>
  state.interfaceData.data.isZelkoStandardActive ?? false

// No screen reaches these.
export const getHiddenBanners = (state: RootState) => state.interfaceData.hiddenBanners
export const getBannersInBoard = field('bannersInBoard')
export const getIsAdminViewMode = field('isAdminViewMode')
export const getAccountId = field('accountId')
export const getNotificationsData = field('notifications')
/**
 * A missing flag counts as true here, unlike `isZelkoStandardActive`, where it counts as false.
 */
export const getStoriesOnBoard = (state: RootState) => state.interfaceData.data.storiesOnBoard ?? true
