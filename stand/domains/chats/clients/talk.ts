import type {Order} from '../../board/order'
import type {Place} from '../../board/orders/Specialty'

/** One day or several. "Завтра" is told by its date, for it may be spoken of again tomorrow. */
export interface NamedDay {
  words: string
  dates: string[]
  /** "По средам". */
  isEachWeek?: boolean
}

export const isUsual = ({dates, isEachWeek}: NamedDay) => dates.length > 1 || !!isEachWeek

/** What a client and a specialist have settled in their chat. */
export interface Agreement {
  day?: NamedDay
  /** Such as "в 21:00". */
  hour?: string
  /** The usual days, where the one above is for a single meeting. */
  usual?: NamedDay & {hour?: string}
  /** For "at the same time" after the day was changed. */
  earlierHour?: string
  /** A meeting was called off, and no other day was named yet. */
  isMoved?: boolean
  /** Such as "два раза в неделю". */
  often?: string
  /** Where they meet, if not where the client would like it best. */
  place?: Place
  /** As the specialist has named it, for whatever it was. */
  price?: string
  /** What the whole order, or an hour of it, costs by now. */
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

export const isAtHome = ({order: {places}, agreed: {place}}: Pick<Talk, 'order' | 'agreed'>) =>
  place ? place === 'client' : places.includes('client')
