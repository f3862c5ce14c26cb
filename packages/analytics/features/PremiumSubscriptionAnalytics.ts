import {ClickHouseEventCreator} from './ClickHouseEventCreator'

class PremiumSubscriptionAnalyticsClass extends ClickHouseEventCreator {
  premiumEntryPointClick = (params: {from_page: string; order_id?: string}) =>
    this.track('PremiumBlockClick', params)
}

export const PremiumSubscriptionAnalytics = new PremiumSubscriptionAnalyticsClass()
