import type {BidForms} from './bid/bidForms'

// What the mobile API's "getOrder" answers. The field names are the server's.

export interface OrderRecord {
  /** Decimal digits. */
  id: string
  subjects?: string
  /** The bid is paid for at once, on the card, and the order is assigned without a form. */
  is_auto_nazn?: boolean
  /** The bid is paid per response and leads to a chat. */
  is_lidgen?: boolean
  is_safe_deal?: boolean
  /** Goes into the events of a view, as it came. */
  facebook?: unknown
  analyticsData?: {order_limit_type?: string}
  full_view?: OrderFullView
}

export interface OrderFullView {
  form?: OrderForm
  params?: OrderParam[]
  status?: {s4status?: string; color4status?: string}
  new_reports_enabled?: boolean
  reportJSON?: {report?: {status?: {label: string; backgroundColor: string}}}
  my_status_text?: string
  /** Present once the specialist has bid. */
  last_zayavka?: object
  banner?: OrderBanner
  tags?: OrderTag[]
  badges?: ClientBadge[]
  alerts?: string[]
  arepl?: {title: string; button?: NoticeButton}
  additional_actions?: AdditionalAction[]
  promotion_banner?: PromotionBannerData
  premium_subs_banner?: {
    title?: string
    description?: string
    button?: string
    spec_ids: number[]
    with_diamond: boolean
  }
  tariffs_block?: TariffsBlock
  price?: OrderPrice
  disabled?: DisabledBid
  bidForms?: BidForms

  // For the preview above the bid form
  klfio?: string
  klonline?: OnlineStatus
  avatars?: {listing?: string; original?: string}
  stoim_short?: {s4stoim?: string}
  geo?: {lines?: MetroLine[]}
}

export interface OnlineStatus {
  status: 'ONLINE' | 'OFFLINE'
  /** Unix time in milliseconds. */
  lastOnlineTs?: number
}

export interface MetroLine {
  code?: string
  name: string
  /** Hexadecimal, without "#". */
  colors?: string[]
}

export interface ClientBadge {
  label: string
  imageKey?: string
}

/** What a bid costs. */
export interface OrderPrice {
  price?: number
  /** Before a discount. */
  base_price?: number
  rub?: string
  bidPromoType?: string
}

/** One piece of a text that the server composes. */
export interface TextPart {
  type: string
  text?: string
  href?: string
}

/** A button whose press `handleButtonAction` understands. */
export interface LabelledButton {
  label: string
  action?: {id: string; value?: string; params?: {refId?: string}}
  deeplink?: string
  link?: string
}

/** Why no bid can be sent. */
export interface DisabledBid {
  type?: string
  title?: TextPart[]
  extraText?: TextPart[]
  button?: Omit<LabelledButton, 'label'> & {text: string}
  background?: string
}

/** The card's buttons, by the keys of their actions. */
export interface OrderForm {
  buttons?: Record<string, ServerActionButton>
  dynamic_buttons?: Record<string, ServerActionButton>
}

export interface ServerActionButton {
  /** Makes the button run another action than that of its key. */
  buttonKey?: string
  label: string
  shortLabel?: string
  priceLabel?: string
  /** The old price and the new one. */
  newCrossLabel?: string
  newLabel?: string
  /** One of `MODAL_ACTIONS`. */
  action?: {type?: string}
}

export type OrderActionButton = ServerActionButton & {buttonKey: string}

export interface AdditionalAction {
  title: string
  action?: {type: string; keFormType?: string; refId?: string}
}

export const TagTypes = {PRICE: 'PRICE', BONUS: 'BONUS'} as const

export interface OrderTag {
  text: string
  /** One of `TagTypes`; any other tag is plain. */
  type?: string
  image?: string
}

/** With a modal it is a picture banner, without one an information panel. */
export interface OrderBanner {
  type: string
  title?: string
  caption?: string
  variant?: string
  backgroundImage?: string
  modal?: {
    title?: string
    blocks?: {
      items: {type: string; label?: string; value?: TextPart[]; descriptionType?: string}[]
      background?: string
    }[]
    button?: LabelledButton
  }
  /** In upper snake case. */
  icon?: string
  button?: {label: string; deeplink: string}
}

export interface PromotionBannerData {
  banner?: {title?: {text: string}; button?: {text: string}}
  action?: {actionType: string; url?: string; title?: string}
}

export interface TariffsBlock {
  label?: string
  /** The text of the link to the help. */
  details?: string
  tariffs: Tariff[]
  defaultTariffType?: string
  /** Only the first tariff is shown at first. */
  monotariff?: boolean
  monotariffLinkText?: string
  chooseTariffButtonName?: string
  formTitle?: string
  scrollButtonText?: string
  scrollButtonDiscount?: string
  refuseButtonText?: string
  refuseButtonKeFormID?: string
}

export interface Tariff {
  type: string
  title: string
  price?: string
  oldPrice?: string
  available?: boolean
  description?: string[]
  richDescriptions?: TextPart[][]
  richDescription?: TextPart[]
  payOrdersButton?: string
}

/** One fact about the order. Its code says which block of the card shows it, and which details it has. */
export interface OrderParam {
  code: string
  label: string
  txt?: string
  details?: ParamDetails
}

export interface NoticeButton {
  text: string
  link?: string
}

export interface OrderAddress {
  lat?: number | string
  lon?: number | string
  addr?: string
  /** The code of its precision. */
  prcn?: string
}

export interface OrderDetailsItem {
  text?: string
  color?: string
  type?: string
  /** Unix time in seconds. */
  timestamp?: number
  prefix?: string
}

export interface ParamDetails {
  action?: OrderActionButton

  // "geo"
  alloc?: string
  alloc_val?: number
  oaddrs?: OrderAddress
  lines?: MetroLine[]

  // "ofiles": `src` has no scheme. "ofiles_doc"
  before?: {src: string; preview: string}[]
  files?: {link: string; name: string}[]

  // "price"
  price?: number | string
  rub?: string
  old_price?: string
  /** Negative for a discount. */
  dynamic_percentage?: number
  reason?: string
  comment?: string
  reprice?: {form: string; text: string}

  // "orderDetails"
  subitems?: OrderDetailsItem[]

  // "additionalInfo": `type` is one of `ADDITIONAL_INFO_TYPES`
  type?: string
  button?: NoticeButton
  icon?: {uri: string}

  // "clientInfo", "duplicates"
  extended?: boolean
  duplicates?: {id: number | string; text: string}[]

  // "otzyv": the client's review
  dt?: string
  val?: number | string
  text?: string
  protvet?: string
  url?: string
  hint?: string

  // "ownReview"
  review?: {date?: string; positive?: boolean; tags?: string[]}
  actionKeForm?: {text?: string}
  status?: string

  // "aimi": the question what the order lacks
  header?: string
  description?: string
  success_slide_title?: string
  success_slide_description?: string
}
