import type {Order} from '../../board/order'

/** What a client and a specialist have settled in their chat. */
export interface Agreement {
  /** The specialist's message that named the time, or the day that the client has chosen. */
  time?: {messageId: string; text: string} | {day: string}
  sum?: number
}

export interface Talk {
  order: Order
  /** Whether this specialist has got the order. */
  isHired: boolean
  /** As the order's card shows it. */
  bidPrice?: string
  agreed: Agreement
  /** Of the client, oldest first. */
  said: string[]
}

export const isAtHome = ({places}: Order) => places.includes('client')
