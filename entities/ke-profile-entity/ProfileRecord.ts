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

/** What the profile tab draws. */
export interface ProfileScreenDescription {
  items: {
    code: string
    title: string
    subtitle?: string
    text?: string
    placeholder_value?: string
    extra?: {link?: string; profileStats?: {title: string}}
  }[]
  kedeskRatingUrl?: string
  name?: string
  gender?: string
  avatar?: {url: string}
}

export const getIsProfileSuspended = (profile?: ProfileRecord | null) =>
  profile?.status?.activ === PROFILE_SUSPENDED_STATUS

/** How the price of a bid is promoted. */
export const BidPromoTypes = {CASHBACK: 'cashback', DISCOUNT: 'discount'} as const
