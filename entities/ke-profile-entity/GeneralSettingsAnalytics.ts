import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'

class GeneralSettingsAnalyticsClass extends ClickHouseEventCreator {
  Logout = (params: {prep_id: string}) => this.track('Logout', params)
}

export const GeneralSettingsAnalytics = new GeneralSettingsAnalyticsClass()
