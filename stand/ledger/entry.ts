/** One movement of an account's money. */
export interface Entry {
  id: number
  at: number
  kind: 'topUp' | 'bid' | 'commission' | 'subscription' | 'refund' | 'correction'
  /** Roubles; below zero they leave the balance. */
  money: number
  /** The part of a price that bonuses paid, with the same sign. */
  bonus: number
  /** What it was for, as the specialist reads it: an order's title, a subscription's name. */
  subject?: string
  /** Where the money of a top-up came from. */
  source?: string
  orderId?: string
  isSample?: boolean
}

export type NewEntry = Pick<Entry, 'kind' | 'money'> & Partial<Omit<Entry, 'id'>>

/** Sums are added and compared in whole kopecks. */
export const kopecks = (roubles: number) => Math.round(roubles * 100)
