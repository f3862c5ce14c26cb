import {ORDERS_AT_START} from '../board/createOrders'
import {idOfOrder} from '../board/orders/makeOrder'

/** The first orders of the board, from its top: one for each way in which an order is answered. */
const FIRST_KINDS = [
  /** A bid with a required exact price or a range, two units and a required comment. */
  'exactPrice',
  /** Paid per response, with the offer of the comfort subscription. */
  'leadGeneration',
  /** Answered through a choice of tariffs. */
  'tariffs',
  'standard',
  'safeDeal',
  /** The client has chosen this specialist. */
  'toTake',
  /** Paid per contact, explained before the form. */
  'infoSlide',
  'tmlUtochn',
  /** No bid can be sent. */
  'disabled',
  'autoAssigned',
  /** A notice stands in place of the form's fields. */
  'arepl',
  /** Bid on long ago and done: it has a phone, a price and reviews. */
  'finished',
  /** Somebody else gets it while the bid is being written. */
  'busy',
  /** A bid is answered with an alert. */
  'paused',
  /** A question to the client that costs nothing, explained before the form. */
  'freeInfoSlide',
] as const

export type OrderKind = (typeof FIRST_KINDS)[number] | 'plain'

/** For "plain", the first such order. */
export const orderIdOf = (kind: OrderKind) =>
  idOfOrder(ORDERS_AT_START - 1 - (kind === 'plain' ? FIRST_KINDS.length : FIRST_KINDS.indexOf(kind)))

export const kindOf = ({id}: {id: string}): OrderKind =>
  FIRST_KINDS.find(kind => orderIdOf(kind) === id) ?? 'plain'
