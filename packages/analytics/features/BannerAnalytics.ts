import {ClickHouseEventCreator} from './ClickHouseEventCreator'

type BannerParams = {banner_type: string; current_page: string}

/** Every banner of the app reports through it. */
class BannerAnalyticsClass extends ClickHouseEventCreator {
  bannerView = (params: BannerParams) => this.track('BannerView', params)

  bannerClick = (params: BannerParams & {button?: string}) => this.track('BannerClick', params)

  bannerClose = (params: BannerParams) => this.track('BannerClose', params)
}

export const BannerAnalytics = new BannerAnalyticsClass()
