import type {PriceUnit} from '~/entities/order'

export const RANGE_NUM_EXACT = 0
export const RANGE_NUM_RANGE = 1

interface Bounds {
  priceFrom?: number
  priceTo?: number
  isRange: boolean
  bidRequired?: boolean
}

/** Whether the price may be sent. 0 counts as no price. */
export function bidValidate({priceFrom, priceTo, isRange, bidRequired}: Bounds) {
  if (isRange && priceFrom && priceTo) return priceFrom <= priceTo
  return !bidRequired || Boolean(priceFrom || (isRange && priceTo))
}

interface ScaledBid {
  isExactRange: boolean
  exactRangeBid?: number
  fromRangeBid?: number
  toRangeBid?: number
  edizm?: PriceUnit
}

/** The price per another unit, such as "от 50 до 151 за час"; empty where there is nothing to convert. */
export function getMeasureScaledBid({
  isExactRange,
  exactRangeBid,
  fromRangeBid,
  toRangeBid,
  edizm,
}: ScaledBid) {
  const multiplier = edizm?.price_multiplier
  if (!multiplier) return ''
  const part = (prefix: string, price?: number) =>
    price ? `${prefix}${Math.round(price * multiplier) || 1} ` : ''
  const prices = isExactRange ? part('', exactRangeBid) : part('от ', fromRangeBid) + part('до ', toRangeBid)
  return prices && `${prices}за ${edizm.name}`
}

/** A price is converted only between the whole service, which has the id 1, and one other unit. */
export const otherUnitOf = (units: PriceUnit[] | undefined, chosenId?: number) =>
  units?.length === 2 && units.some(({id}) => id === 1) ? units.find(({id}) => id !== chosenId) : undefined
