import {SAMPLE_ACCOUNTS} from '../../accounts'
import {idOfOrder} from '../board/orders/makeOrder'

/** Marina's conversations from the top of her list, one for each thing that a chat can show. */
const FIRST_DEALS = [
  /** Unread messages from the client and from support. */
  'unreadInBoth',
  /** The client has chosen her and waits for the bid of the commission tariff. */
  'chosenTml',
  /** Paid through the marketplace. */
  'safeDeal',
  /** Every kind of message. */
  'showcase',
  /** Her last one of them has been read. */
  'twelveMessages',
  /** Paid per response, without a chat with support. The client has no account and is online. */
  'leadGeneration',
  /** The client waits for a bid, so the order's card opens. */
  'waitsForBid',
  /** Seventy unread messages. */
  'manyUnread',
  /** The client has chosen somebody else. */
  'closed',
  /** She has made a bid, and no chat was opened. */
  'noChats',
] as const

export const DEALS_IN_LIST = 45

export type DealKind = (typeof FIRST_DEALS)[number] | 'plain'

// They are the oldest orders of the board.
export const dealOrderIdAt = (place: number) => idOfOrder(DEALS_IN_LIST - place)

/** For "plain", the first such order. */
export const dealOrderIdOf = (kind: DealKind) =>
  dealOrderIdAt(kind === 'plain' ? FIRST_DEALS.length : FIRST_DEALS.indexOf(kind))

/** Has its chats, and is in no list. */
export const UNLISTED_ORDER_ID = dealOrderIdAt(DEALS_IN_LIST)

export interface SampleDeal {
  orderId: string
  kind: DealKind
  place: number
}

const MARINAS_DEALS = Array.from(
  {length: DEALS_IN_LIST + 1},
  (_, place): SampleDeal => ({orderId: dealOrderIdAt(place), kind: FIRST_DEALS[place] ?? 'plain', place}),
)

export const sampleDealsOf = (accountId: string) =>
  accountId === SAMPLE_ACCOUNTS.marina.id ? MARINAS_DEALS : []

export const sampleDealOf = (accountId: string, orderId: string) =>
  sampleDealsOf(accountId).find(deal => deal.orderId === orderId)

export function hasSampleBid(accountId: string, orderId: string) {
  const kind = sampleDealOf(accountId, orderId)?.kind
  return kind !== undefined && kind !== 'chosenTml' && kind !== 'waitsForBid'
}
