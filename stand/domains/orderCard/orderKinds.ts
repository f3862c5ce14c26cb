import sumBy from 'lodash/sumBy'
import {idOfOrder} from '../board/orders/orderNumbers'
import {SPECIALTIES} from '../board/orders/specialties'

/** The first orders of Marina's board, from its top: one for each way in which an order is answered. */
export const FIRST_KINDS = [
  /** A bid with a required exact price or a range, two units and a required comment. */
  'exactPrice',
  /** Paid per response, with the offer of the comfort subscription. */
  'leadGeneration',
  /** Answered through a choice of tariffs. */
  'tariffs',
  /** On the tariff of set prices, and so on Vera's board. */
  'standard',
  'safeDeal',
  /** The client has chosen Marina. */
  'toTake',
  /** Paid per contact, explained before the form. */
  'infoSlide',
  /** A question to the client, on the commission tariff. */
  'tmlUtochn',
  /** No bid can be sent. */
  'disabled',
  /** Belongs to whoever pays for it first. */
  'autoAssigned',
  /** A notice stands in place of the form's fields. */
  'arepl',
  /** A question to the client that costs nothing, explained before the form. */
  'freeInfoSlide',
  /** Somebody else gets it while the bid is being written. */
  'busy',
  /** A bid is answered with an alert. */
  'paused',
] as const

export type FirstKind = (typeof FIRST_KINDS)[number]

/** So many of the oldest orders are Marina's: the newest of them is done and paid for, the others are those of her chats. */
export const MARINAS_OLDEST = 47

/** Between Marina's oldest orders and the first ones, everything that clients of the specialties ask for stands once. */
export const ORDERS_AT_START =
  MARINAS_OLDEST + sumBy(SPECIALTIES, ({cases}) => cases.length) + FIRST_KINDS.length

/** "finished": Marina has done it, so it has a phone, a price and reviews. */
export type OrderKind = FirstKind | 'finished' | 'plain'

function numberOf(kind: OrderKind) {
  if (kind === 'finished') return MARINAS_OLDEST - 1
  return ORDERS_AT_START - 1 - (kind === 'plain' ? FIRST_KINDS.length : FIRST_KINDS.indexOf(kind))
}

/** For "plain", the first such order. */
export const orderIdOf = (kind: OrderKind) => idOfOrder(numberOf(kind))

export const kindOf = ({id}: {id: string}): OrderKind =>
  id === orderIdOf('finished') ? 'finished' : (FIRST_KINDS.find(kind => orderIdOf(kind) === id) ?? 'plain')
