/*
 * Checks one price with its comment and reports at most one fault, the first that is found. The
 * fault's type becomes the status; without a fault the status is "ok" and the list is empty.
 */
import type {PriceWarning, ServicePrice, ValidationStatus} from '~/entities/specialties/records'

const LOWEST_PRICE = 100
const LOWEST_USUAL_PRICE = 500
/** Ten digits: fewer may be two years or two prices. */
export const PHONE_NUMBER = /\d(?:[\s()-]*\d){9}/

function findFault({price_from: from, price_to: to, comment = ''}: ServicePrice): PriceWarning | undefined {
  if (from && from < LOWEST_PRICE) {
    return {id: 'price_from', type: 'error', message: `Цена не может быть ниже ${LOWEST_PRICE} ₽`}
  }
  if (from && to && to < from) return {id: 'price_to', type: 'error', message: 'Цена «до» меньше цены «от»'}
  if (PHONE_NUMBER.test(comment)) {
    return {id: 'comment', type: 'error', message: 'Уберите из комментария номер телефона'}
  }
  // Comes last, so a warning can't hide an error: 300 to 200 is reported as a wrong range, not as
  // a low price.
  if (from && from < LOWEST_USUAL_PRICE) {
    const message = 'Цена заметно ниже обычной. Если всё верно, сохраните ещё раз'
    return {id: 'price_from', type: 'warning', message}
  }
}

export function checkPrice(price: ServicePrice): {status: ValidationStatus; messages: PriceWarning[]} {
  const fault = findFault(price)
  return fault ? {status: fault.type, messages: [fault]} : {status: 'ok', messages: []}
}
