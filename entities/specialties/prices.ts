import type {PendingPrices, ServicePrice, ServicePriceWithId, SpecialtyNode} from './records'

export const currencyOf = ({currency}: SpecialtyNode) => currency || '₽'

export const unitNameOf = ({units}: SpecialtyNode, unitId?: string) =>
  units?.find(({id}) => id === unitId)?.name

export const savedPriceOf = (node: SpecialtyNode): ServicePrice => ({
  price_from: node.price,
  price_to: node.secondPrice,
  is_range: node.isRange,
  edizm_id: node.selectedUnit,
  comment: node.comment,
})

/** The entry's price, or without one the saved price, in one line. Empty when there is none. */
export function generatePriceString(
  node: SpecialtyNode,
  entry: ServicePrice = savedPriceOf(node),
  write: (amount: number) => string = String,
) {
  const {price_from: from, price_to: to, is_range: isRange} = entry
  const per = `${currencyOf(node)} за ${unitNameOf(node, entry.edizm_id) || 'услугу'}`
  if (from && (!isRange || from === to)) return `${write(from)} ${per}`
  if (!isRange) return ''
  if (from && to) return `${write(from)}—${write(to)} ${per}`
  if (from) return `от ${write(from)} ${per}`
  return to ? `до ${write(to)} ${per}` : ''
}

export const mapPriceToValidationRequest = (id: string, price: ServicePrice): ServicePriceWithId => ({
  id,
  price_from: price.price_from || undefined,
  price_to: price.price_to || undefined,
  is_range: price.is_range,
  edizm_id: price.edizm_id,
  comment: price.comment,
})

/** A range with only an upper bound begins at 0. No screen reaches it: the editor sends prices as they were checked. */
export const generateSelectedItemsToSend = (prices: PendingPrices, leftOut: string[]): ServicePriceWithId[] =>
  Object.entries(prices).flatMap(([id, price]) => {
    if (!price || leftOut.includes(id)) return []
    const upper = Number(price.price_to) || undefined
    const lower = Number(price.price_from) || (upper && 0)
    return {...mapPriceToValidationRequest(id, price), price_from: lower, price_to: upper}
  })

/** Without a price it doesn't matter whether it would be a range. With one, an absent `is_range` differs from false. */
export function isPricesEqual(one?: ServicePrice, other?: ServicePrice) {
  if (!one || !other) return one === other
  const fields = ['edizm_id', 'price_from', 'price_to', 'comment'] as const
  if (fields.some(field => (one[field] ?? null) !== (other[field] ?? null))) return false
  const hasPrice = (one.price_from ?? one.price_to ?? null) !== null
  return one.is_range === other.is_range || !hasPrice
}
