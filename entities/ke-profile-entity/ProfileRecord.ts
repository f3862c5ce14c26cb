import type {CompoundBlock} from '~/shared/ui/uikit-rke/compound/compoundTypes'

export const PROFILE_SUSPENDED_STATUS = -3

interface Announcement {
  caption: string
  text: string
  howItWorksText: string
  howItWorksLink: string
}

/** A window that the server wants shown on every so many starts of the app. */
export interface StartModalDescription {
  title: string
  blocks?: CompoundBlock[]
  button?: {text: string; action: string}
  frequency_of_occurrence?: number
}

/** The specialist who is signed in. */
export interface ProfileRecord {
  id: string
  pid?: string
  /** Below zero it is a debt. */
  balance?: number
  /** The smallest step of a top-up. */
  minBalanceUnit?: number
  currency?: string
  /** As shown beside an amount; preferred to `currency`. */
  currencyString?: string
  bonus?: {value: number; details: {count: number; burnDay: string; isDanger: boolean}[]; description: string}
  refundLink?: string
  email?: string
  phone?: string
  regState?: {isRegProcess: boolean}
  status?: {
    activ: number
    /** 1 takes new orders, -1 doesn't, -2 can't be changed. */
    wants: number
    /** Until when no orders are taken. */
    activdate?: string
  }
  /** The passport has been checked. */
  isVerified?: boolean
  /** The entry to the subscription packages on the balance screen. */
  zubs?: {title: string; subtitle: string; description: string} | null
  start_modal?: StartModalDescription | null
  isTransactionsListRkeAvailable?: boolean
  whyShouldIPay?: Announcement | null
  whenReturnMoney?: Announcement | null
  /** Set by the app: false on a record that was restored from the phone's storage. */
  updatedFromBackend: boolean
}

/** A section of the profile tab, or a row of the contacts screen. The editors take it whole. */
export interface ProfileItemRecord {
  code: string
  title: string
  subtitle?: string
  text?: string
  /** Shown in the row that has no value, and above the editor's field. */
  placeholder?: string
  /** Shown inside the editor's field. */
  placeholder_value?: string
  status?: {
    text?: string
    textHexColor?: string
    icon?: 'attention' | 'waiting'
    moderStatus?: number
    moderComment?: string
  }
  notice?: {type: 'info' | 'warning' | 'error'; message: string}
  extra?: {link?: string; value?: string; profileStats?: {title: string}}
  /** The alert after a save. */
  successTitle?: string
  successMessage?: string
  maxLength?: number
  multiline?: boolean
  largeMode?: boolean
  showClearButton?: boolean
  fullHeightInput?: boolean
}

/** The contacts screen and the "about" screen. */
export interface ProfileItemsScreen {
  items: ProfileItemRecord[]
}

/** What the profile tab draws. */
export interface ProfileScreenDescription extends ProfileItemsScreen {
  kedeskRatingUrl?: string
  name?: string
  gender?: string
  avatar?: {url: string}
}

export const getIsProfileSuspended = (profile?: ProfileRecord | null) =>
  profile?.status?.activ === PROFILE_SUSPENDED_STATUS

/** How the price of a bid is promoted. */
export const BidPromoTypes = {CASHBACK: 'cashback', DISCOUNT: 'discount'} as const
