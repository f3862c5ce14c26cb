import {event, eventTable} from '../events/eventTable'

type BannerParams = {banner_type: string; current_page: string}

/** Every banner of the app reports through it. */
export const BannerAnalytics = eventTable({
  bannerView: event<BannerParams>('BannerView'),
  bannerClick: event<BannerParams & {button?: string}>('BannerClick'),
  bannerClose: event<BannerParams>('BannerClose'),
})
