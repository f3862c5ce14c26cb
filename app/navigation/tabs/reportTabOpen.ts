import {BannerAnalytics, NavigationAnalyticsType} from '@vandro/analytics/features'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {getPromoData, PromoBannerType} from '~/entities/interface-data'
import {badgeCount} from './badgeCount'
import {NavigationAnalytics, type TabEvent} from './NavigationAnalytics'

const {NEW_ORDERS_OPEN, BALANCE_OPEN} = NavigationAnalyticsType

/** Runs before the container reports the change, so the store's current screen is still the one that was left. */
export const reportTabOpen =
  (event: TabEvent, badgeValue: string): AppThunk =>
  (_dispatch, getState) => {
    const state = getState()
    const params =
      event === NEW_ORDERS_OPEN
        ? {from_page: getCurrentScreen(state) ?? '', tab_badge_counter: badgeCount(badgeValue)}
        : undefined
    NavigationAnalytics.registerTabEvent(event, params)

    const promotion = getPromoData(state)?.balance?.multiplierData
    if (event === BALANCE_OPEN && promotion?.type === PromoBannerType.BONUS) {
      BannerAnalytics.bannerView({current_page: 'balance', banner_type: 'bonus'})
    }
  }
