import type {BANNER_VARIANTS, PromoBannerType} from './banners'

export type TabBadgeName = 'newOrders' | 'myOrders' | 'balance' | 'myProfile' | 'support'

interface Action {
  url: string
  label: string
}

export interface PromoData {
  balance?: {
    multiplierData?: {
      type: (typeof PromoBannerType)[keyof typeof PromoBannerType]
      /** Put into the empty amount field. */
      defaultValue: number
      multiplier: number
    }
    paymentFormCaptions?: {icon: string; text: {text: string; href?: string}[]}[]
  }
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
    minSum: number
    maxSum: number
    maxRefillSum: number
    minAffectedSum: number
    inputCaption?: string
  }
  /** When present, a warning takes the place of the top-up form. */
  balanceRefillForbidden?: {
    banner: {description: string; modal: {description: string; list: string[]; action?: Action}}
    action?: Action
  }
  /** An app-wide window, shown while it has a `modal`. */
  infoData?: {
    type: string
    modal?: {image: {url: string}; title: string; caption: string; button: {label: string}}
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
