import type {BidSlide, BidType, OrderRecord} from '~/entities/order'
import type {AnalyticsExtraData} from '../routeParams'
import type {BidFormState} from './createBidFormState'
import type {FormScroll} from './useFormScroll'

/** One open bid form, as its parts see it. */
export interface BidForm {
  orderId: string
  order?: OrderRecord
  bidType: BidType
  bidSlide?: BidSlide
  maxBidTextLength?: number
  analyticsExtraData?: AnalyticsExtraData
  state: BidFormState
  scroll: FormScroll
}
