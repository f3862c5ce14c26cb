/** The kinds of bid; a value is also the key of the kind's form among an order's `bidForms`. */
export const BidType = {
  ZAYAVKA: 'zayavka',
  PPK: 'ppk',
  TML: 'tml',
  TML_UTOCHN: 'tml_utochn',
  TM_UTOCHN: 'tm_utochn',
} as const

export type BidType = (typeof BidType)[keyof typeof BidType]

export const PPK_TYPE_PPK = BidType.PPK
export const PPK_TYPE_TML = BidType.TML

const isOneOf =
  (...kinds: BidType[]) =>
  (kind?: string) =>
    kinds.some(one => one === kind)

/** Paid per contact, and so sent by another method than the ordinary bid. */
export const isBidTypePpkLike = isOneOf(BidType.PPK, BidType.TML, BidType.TML_UTOCHN, BidType.TM_UTOCHN)

export const isBidTypeTml = isOneOf(BidType.TML, BidType.TML_UTOCHN)

/** A question to the client about the order. */
export const isBidTypeUtochn = isOneOf(BidType.TM_UTOCHN, BidType.TML_UTOCHN)
