import type {BANNER_VARIANTS, PromoBannerType} from './banners'

export type TabBadgeName = 'newOrders' | 'myOrders' | 'balance' | 'myProfile' | 'support'

interface Action {
  url: string
  label: string
}

export interface MultiplierData {
  type: (typeof PromoBannerType)[keyof typeof PromoBannerType]
  /** Put into the empty amount field. */
  defaultValue?: number
  /** Bonuses for each rouble that counts. */
  multiplier: number
}

export interface PromoData {
  balance?: {
    multiplierData?: MultiplierData
    paymentFormCaptions?: {icon: string; text: {type: 'TEXT' | 'LINK'; text: string; href?: string}[]}[]
  }
}

export interface BalanceRefillForbidden {
  banner?: {description: string; modal?: {description: string; list?: string[]; action?: Action}}
  action?: Action
}

export interface InfoMessage {
  /** Of an SVG picture. */
  image?: {url: string}
  title: string
  caption: string
  button?: {label: string}
}

export interface ReferralBanner {
  title: string
  caption: string
  buttonText: string
  secondaryButtonText?: string
  link: string
  secondaryLink?: string
  shareTitle?: string
  shareMessage?: string
  backgroundImage?: string
  variant: keyof typeof BANNER_VARIANTS
  isFullWidthContent?: boolean
}

/** Flags and ready-made content that the server computes for the specialist. */
export interface InterfaceData {
  /** The picture in a tab's badge while the tab has no count to show. */
  navigationBadges?: Partial<Record<TabBadgeName, {uri: string}>>
  activeModerations?: unknown[]
  promoData?: PromoData
  balanceRefillRestriction?: {
    minSum?: number
    maxRefillSum?: number
    /** Only the part of a top-up between these two earns bonuses. */
    minAffectedSum?: number
    maxSum?: number
    inputCaption?: string
  }
  /** When present, a warning takes the place of the top-up form. */
  balanceRefillForbidden?: BalanceRefillForbidden
  /** An app-wide window, shown while it has a `modal`. */
  infoData?: {
    type: string
    modal?: InfoMessage
  }
  referralBanner?: ReferralBanner
  /** The specialist works on the standard tariff. */
  isZelkoStandardActive?: boolean
  storiesOnBoard?: boolean
  bannersInBoard?: unknown
  isAdminViewMode?: unknown
  accountId?: unknown
  notifications?: unknown
}
