/*
 * Keeps the price list of the standard orders and works out what a client's choice costs.
 * estimationOf gives the total for the order card, and priceTableOf gives either the full list or
 * only the chosen rows; both rest on chosenGroups, so the sum and the table agree. The choice
 * depends on the kind of the order, not on the single order.
 */
import type {MvpWizardZelkoStandardPriceTableViewEnum as View} from '@vandro/network/schema.generated'
import {kindOf, type OrderKind} from '../orderCard/orderKinds'

/** Of an order: the client pays what is missing to it on top of the prices. */
export const MIN_PRICE = 5000

/** The server sends a price as a number or as a text of digits. */
const row = (name: string, price: number | string, priceSuffix = '₽') => ({
  name,
  price,
  priceSuffix,
  currencySymbol: '₽',
})

/**
 * These three rows are named because the price list and the client's choice must hold the very
 * same objects: chosenGroups compares by identity. A second row with equal values would not be
 * matched.
 */
const marshmallow = row('Зефир, 40 штук', 2500)
const biscuits = row('Печенье с глазурью, 40 штук', 1500)
const delivery = row('Доставка по городу', 500)

const PRICE_LIST = [
  {
    pserviceName: 'Сладости',
    isExpanded: true,
    prices: [marshmallow, biscuits, row('Мини-пирожные', 90, '₽ за штуку')],
  },
  {
    pserviceName: 'Торты на заказ',
    isExpanded: false,
    prices: [row('Торт в один ярус', 1800, '₽ за кг'), row('Торт в три яруса', '12500')],
  },
  {pserviceName: 'Доставка и сервировка', isExpanded: false, prices: [delivery]},
]

/** What the client chose. Orders of other kinds have no estimate. */
const TASKS: Partial<Record<OrderKind, {description: string; chosen: object[]}>> = {
  standard: {description: 'Зефир, печенье и доставка', chosen: [marshmallow, biscuits, delivery]},
}

/**
 * Keeps the order of the price list and copies the groups, so PRICE_LIST stays untouched. For a
 * standard order the sweets keep two of their three rows, the cakes drop out as empty, and
 * delivery keeps its one row.
 */
function chosenGroups(id: string) {
  const chosen = TASKS[kindOf({id})]?.chosen ?? []
  return PRICE_LIST.map(group => ({
    ...group,
    prices: group.prices.filter(price => chosen.includes(price)),
  })).filter(group => group.prices.length > 0)
}

/**
 * Number is needed because a price may be text, which would otherwise be glued on instead of
 * added. The standard choice gives 2500 + 1500 + 500 = 4500.
 */
const totalOf = (id: string) =>
  chosenGroups(id)
    .flatMap(group => group.prices)
    .reduce((sum, {price}) => sum + Number(price), 0)

export function estimationOf(id: string) {
  const task = TASKS[kindOf({id})]
  if (!task) return null
  // With a total of 4500 against the minimum of 5000 the warning is set; at exactly 5000 it would
  // be null.
  const totalPrice = totalOf(id)
  return {
    totalPrice,
    minPrice: MIN_PRICE,
    currencySymbol: '₽',
    priceServicesDescription: task.description,
    amountToMinOrderLabelWarning: totalPrice < MIN_PRICE ? `Минимальный заказ — ${MIN_PRICE} ₽` : null,
  }
}

export function priceTableOf({orderId = '', view}: {orderId?: string; view: View}) {
  if (view === 'ALL_PRICES') return {title: 'Цены на услуги', priceGroups: PRICE_LIST}
  // 5000 − 4500 leaves 500 to show. An order of a kind without a task has a total of 0, so the
  // whole 5000 is missing and the list of groups is empty.
  const missing = MIN_PRICE - totalOf(orderId)
  return {
    title: 'Выбранные услуги',
    showMorePricesButtonText: 'Все цены',
    amountToMinOrderInfo:
      missing > 0 ? {label: 'до минимального заказа', value: missing, currencySymbol: '₽'} : null,
    priceGroups: chosenGroups(orderId),
  }
}
