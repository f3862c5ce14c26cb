import type {PriceUnit} from '~/entities/order/bid/bidForms'
import type {Order} from '../board/order'

const WHOLE_WORK = 1
const OWN_UNIT = 2

/** What a price such as "₽/час" or "₽ за визит" is for, short enough to stand beside the price. A bare "₽" is for all. */
const nameOf = (unit: string) => unit.replace(/^₽ ?(\/|за |в |с )?/, '').replace('минут', 'мин') || 'усл.'

/**
 * What a specialist may name a price for, first what the client reckons with. It is converted only where the client has
 * said how much work there is.
 */
export function priceUnitsOf({price, secondPrice, specialty}: Order): (PriceUnit & {text: string})[] {
  const text = price?.unit ?? specialty.unit
  const own = {id: OWN_UNIT, name: nameOf(text), text, selected: true}
  if (price && secondPrice) {
    const ratio = secondPrice.amount / price.amount
    const whole = {id: WHOLE_WORK, name: nameOf(secondPrice.unit), text: secondPrice.unit}
    return [
      {...own, price_multiplier: 1 / ratio},
      {...whole, price_multiplier: ratio},
    ]
  }
  const whole = {id: WHOLE_WORK, name: nameOf('₽'), text: '₽'}
  return text === '₽' ? [whole, {id: OWN_UNIT, name: 'час', text: '₽/час'}] : [own, whole]
}
