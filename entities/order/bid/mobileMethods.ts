import type {OrderRecord} from '../OrderRecord'

/** A bid as the server takes it. A price that is empty or 0 is left out. */
export interface BidData {
  order_id: number
  is_lidgen?: boolean
  nk_stoim?: number
  nk_stoim_min?: number
  nk_stoim_max?: number
  /** The id of the price's unit. */
  nk_edizm?: number
  nk_comment?: string
  price_hsh?: string
  send_contacts?: boolean
  is_bid_promoted?: boolean
  /** For a bid paid per contact: the saved card that pays, else "0". */
  bank_card_id?: string
  /** What the pay panel adds. */
  requestParams?: BidRequestParams
  /** For the events of a bid. No form fills it. */
  facebook?: unknown

  // When the bid is sent again after the bank's page
  checkTransaction?: boolean
  price?: string
  moneyPrice?: number
}

/** As `PaymentExtra`, whose door would draw the whole kit into whatever reads the API's types. */
export interface BidRequestParams {
  moneyPrice?: number
  bonusPrice?: number
  currency?: string
  orderId?: string
  saveCard?: boolean
  saveSBP?: boolean
}

export interface ClaimAnswer {
  success?: boolean
  /** Shown in place of a success. */
  alert?: {title?: string; message: string}
  /** The chat should show a newcomer's count of bids. */
  showBidCounter?: boolean
}

export interface PriceHintRequest {
  order_id: number
  nk_stoim: number | null
  nk_edizm: number
}

/** What the bid will cost at the typed price. */
export interface PriceHint {
  s4price?: string
  old_price?: string
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getOrder: {data: {order_id: number}; answer: {order: OrderRecord}}
    claimOrder: {data: BidData; answer: ClaimAnswer}
    claimPpkOrder: {data: BidData}
    calcPrice: {data: PriceHintRequest; answer: PriceHint}
    assignPrepToOrder: {data: {order_id: number}}
    addEvent: {data: {order_id: number; event: 'begin_claim'}}
  }
}
