/*
 * Reports views and clicks of the premium entry points through one shared instance. A view sends
 * `from_page` under the name `premium_block_type`, while a click passes its params on unchanged.
 */
import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'
import type {PremiumSubsSource} from './PremiumSubsSource'

class PremiumSubscriptionAnalyticsClass extends ClickHouseEventCreator {
  premiumEntryPointShow({from_page}: {from_page: PremiumSubsSource}) {
    this.track('PremiumBlockShow', {premium_block_type: from_page})
  }

  premiumEntryPointClick(params: {from_page: PremiumSubsSource; order_id?: string}) {
    this.track('PremiumBlockClick', params)
  }
}

export const PremiumSubscriptionAnalytics = new PremiumSubscriptionAnalyticsClass()
