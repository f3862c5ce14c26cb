import type {CompoundBlock} from '~/shared/ui/uikit-rke/compound/compoundTypes'
import type {BidType} from '../BidType'

// How the server describes the forms of an order's bids. The field names are the server's.

export const BidFormElementName = {
  STAVKA: 'stavka',
  COMMENTS: 'comments4client',
  SEND_CONTACTS: 'send_contacts',
  COMPOUND: 'compound',
  INFO_BLOCK: 'info_block',
  INFO_TEXT: 'info_text',
  INFO_HTML: 'info_html',
  BANNER: 'banner',
} as const

/** A kind of bid that the order doesn't offer has no entry. */
export type BidForms = Partial<Record<BidType, {bidSlideData?: BidSlide; infoSlideData?: InfoSlide}>>

/** What the bid form shows and sends. */
export interface BidSlide {
  /** Names the server's offer of a price, and goes back with the bid. */
  price_hsh?: string
  buttons?: {zayavka?: SendBidButton}
  elements?: BidFormElement[]
  /** Present when the bid is paid. */
  paymentInfo?: {price?: number; old_price?: number; currency?: string}
  /** `status` is 1 when the bid can be promoted, 0 when that is switched off, -1 when the limit is reached. */
  promotionInfo?: {title: string; description: string; status: number}
}

export interface SendBidButton {
  label?: string
  /** For the pay panel. */
  shortLabel?: string
  /** The old price. */
  crossLabel?: string
  description?: string
  backgroundColor?: string
}

/** The page that explains a bid paid per contact, before its form. */
export interface InfoSlide {
  form_title?: string
  infoLink?: string
  elements?: BidFormElement[]
  /** The name of a member of `PaymentType`. */
  paymentType?: string
  price?: number
  currency?: string
  noPaymentNextButton?: {buttonText: string; paymentMethod?: {type: string; cardId?: number}}
}

export interface PriceUnit {
  id: number
  name: string
  selected?: boolean
  /** Turns a price per the other unit into one per this. */
  price_multiplier?: number
}

export interface StavkaElement {
  name: 'stavka'
  label?: string
  description?: string
  required?: boolean
  required_message?: string
  placeholder?: string
  /** The exact price, or the lower bound of a range. */
  value?: string
  value2?: string
  /** 0 for an exact price, 1 for a range. */
  range?: number
  /** The specialist may switch between the two. */
  range_access?: boolean
  is_disabled?: boolean
  is_calc_price_available?: boolean
  edizms?: PriceUnit[]
  /** The one fixed unit, where there is no list. */
  edizm?: string | PriceUnit
}

export interface CommentsElement {
  name: 'comments4client'
  label?: string
  placeholder?: string
  required?: boolean
  value?: string
}

export interface BannerElement {
  name: 'banner'
  id?: string
  title?: string
  description?: string
}

export type BidFormElement =
  | StavkaElement
  | CommentsElement
  | BannerElement
  | {name: 'send_contacts'; title?: string; label?: string; value?: boolean}
  | {name: 'info_text'; title?: string; paragraphs?: string[]}
  | {name: 'info_html'; html: string}
  | {name: 'info_block'; text: string}
  | {name: 'compound'; block: CompoundBlock}

const firstNamed =
  <Name extends BidFormElement['name']>(name: Name) =>
  (elements?: BidFormElement[]) =>
    elements?.find((element): element is Extract<BidFormElement, {name: Name}> => element.name === name)

export const getStavkaElement = firstNamed(BidFormElementName.STAVKA)
export const getComments4ClientElement = firstNamed(BidFormElementName.COMMENTS)
export const getSendContactsElement = firstNamed(BidFormElementName.SEND_CONTACTS)
