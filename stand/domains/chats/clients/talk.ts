import type {Order} from '../../board/order'

/** One day or several. "Завтра" is told by its date, for it may be spoken of again tomorrow. */
export interface NamedDay {
  words: string
  dates: string[]
}

/** What a client and a specialist have settled in their chat. */
export interface Agreement {
  day?: NamedDay
  /** In the specialist's words, such as "в 9 вечера". */
  hour?: string
  /** The usual days, where the one above is for a single meeting. */
  usual?: NamedDay & {hour?: string}
  sum?: number
}

export interface Talk {
  order: Order
  /** Whether this specialist has got the order. */
  isHired: boolean
  isDone?: boolean
  /** As the order's card shows it. */
  bidPrice?: string
  agreed: Agreement
  /** Of the client, oldest first. */
  said: string[]
}

export const isAtHome = ({places}: Order) => places.includes('client')
