import memoize from 'lodash/memoize'
import range from 'lodash/range'
import {SAMPLE_ACCOUNTS, TRADES} from '../../accounts'
import {caseOf} from '../board/orders/cases'
import {idOfOrder} from '../board/orders/orderNumbers'
import {MARINAS_OLDEST, ORDERS_AT_START} from '../orderCard/orderKinds'

/** Marina's conversations from the top of her list, one for each thing that a chat can show. */
const FIRST_DEALS = [
  /** Unread messages from the client and from support. */
  'unreadInBoth',
  /** The client has chosen her and waits for the bid of the commission tariff. */
  'chosenTml',
  /** Paid through the marketplace. */
  'safeDeal',
  /** Her last one of them has been read. */
  'twelveMessages',
  /** Every kind of message. */
  'showcase',
  /** Paid per response, without a chat with support. The client has no account and is online. */
  'leadGeneration',
  /** Her bid has not reached the client yet, so the order's card opens. */
  'heldBid',
  /** Seventy unread messages. */
  'manyUnread',
  /** The client has chosen somebody else. */
  'closed',
  /** She has made a bid, and no chat was opened. */
  'noChats',
] as const

/** All but the finished order, and the one that is in no list. */
export const DEALS_IN_LIST = MARINAS_OLDEST - 2

type LaterDeal = 'done' | 'unpaid'

/** Those that are done, by their places. The commission of some has still to be paid. */
const LATER_DEALS: Record<number, LaterDeal> = {
  13: 'done',
  15: 'done',
  16: 'unpaid',
  17: 'unpaid',
  18: 'unpaid',
  19: 'unpaid',
  20: 'unpaid',
}

export type DealKind = (typeof FIRST_DEALS)[number] | LaterDeal | 'plain'

// They are the oldest orders of the board.
export const dealOrderIdAt = (place: number) => idOfOrder(DEALS_IN_LIST - place)

/** For "plain", the first such order. */
export const dealOrderIdOf = (kind: Exclude<DealKind, LaterDeal>) =>
  dealOrderIdAt(kind === 'plain' ? FIRST_DEALS.length : FIRST_DEALS.indexOf(kind))

/** Has its chats, and is in no list. */
export const UNLISTED_ORDER_ID = dealOrderIdAt(DEALS_IN_LIST)

export interface SampleDeal {
  orderId: string
  kind: DealKind
  /** From 0; the further, the longer ago its last word was said. */
  place: number
}

const MINUTE = 60_000

/** From some minutes to twelve days, in milliseconds: the oldest orders are hardly older. */
export const ageOfDeal = ({place}: SampleDeal) => (5 + place * place * 9) * MINUTE

/** An age at which nothing of the deal had been said yet. */
export const ageOfBid = (deal: SampleDeal) => ageOfDeal(deal) + 12 * MINUTE

const MARINAS_DEALS = Array.from(
  {length: DEALS_IN_LIST + 1},
  (_, place): SampleDeal => ({
    orderId: dealOrderIdAt(place),
    kind: FIRST_DEALS[place] ?? LATER_DEALS[place] ?? 'plain',
    place,
  }),
)

const DEALS_OF_OTHERS = 7

/** Which of them is done. */
const DONE_BY_OTHERS = 4

/** The oldest orders of their trade that are not Marina's, the newest of them first. */
const dealsInTrade = (trade: number[]) =>
  range(MARINAS_OLDEST, ORDERS_AT_START)
    .filter(number => trade.includes(caseOf(number).specialty.id))
    .slice(0, DEALS_OF_OTHERS)
    .reverse()
    .map(
      (number, index): SampleDeal => ({
        orderId: idOfOrder(number),
        kind: index === DONE_BY_OTHERS ? 'done' : 'plain',
        place: 5 + 3 * index,
      }),
    )

export const sampleDealsOf = memoize((accountId: string) =>
  accountId === SAMPLE_ACCOUNTS.marina.id ? MARINAS_DEALS : dealsInTrade(TRADES[accountId] ?? []),
)

export const sampleDealOf = (accountId: string, orderId: string) =>
  sampleDealsOf(accountId).find(deal => deal.orderId === orderId)

export function hasSampleBid(accountId: string, orderId: string) {
  const kind = sampleDealOf(accountId, orderId)?.kind
  return kind !== undefined && kind !== 'chosenTml'
}
