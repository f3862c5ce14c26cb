import {BidType} from '../BidType'

/** Choosing this tariff opens its bid form directly. */
export const TARIFF_TYPE_TML = 'tml'

/** No screen reaches it. */
export const tariffTypeToBidType = {
  ppz: BidType.ZAYAVKA,
  tm: BidType.ZAYAVKA,
  [TARIFF_TYPE_TML]: BidType.TML,
} as const
