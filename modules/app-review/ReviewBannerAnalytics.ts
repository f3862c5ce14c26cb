import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'

export const ReviewBannerAnalyticsEventType = {REVIEW_BANNER_SHOW: 'ReviewBannerShow'} as const

class ReviewBannerAnalyticsClass extends ClickHouseEventCreator {
  reviewBannerShown = () => this.track(ReviewBannerAnalyticsEventType.REVIEW_BANNER_SHOW)
}

export const ReviewBannerAnalytics = new ReviewBannerAnalyticsClass()
