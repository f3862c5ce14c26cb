/** The kinds of bid; a value is also the key of the kind's form among an order's `bidForms`. */
export const BidType = {
  ZAYAVKA: 'zayavka',
  PPK: 'ppk',
  TML: 'tml',
  TML_UTOCHN: 'tml_utochn',
  TM_UTOCHN: 'tm_utochn',
} as const

export type BidType = (typeof BidType)[keyof typeof BidType]
