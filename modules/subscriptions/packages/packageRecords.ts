export interface SubscriptionsData {
  screenTitle: string
  /** With `text`, heads the page while no package is active. */
  title: string
  text: string
  info?: {text: string}
  purchased?: PurchasedSubscription
  tariffCategories?: SubscriptionTariffCategory[]
  services: SubscriptionServicesData
  warnings?: SubscriptionLabelData[]
  conditionsUrl?: string
  /** Goes back unchanged with every reload and search. */
  type: string
  acceptButtonText: string
  acceptFreeButtonText: string
}

interface PurchasedSubscription {
  tariff: {id: number}
  daysLeftTitle: string
  limitLeftTitle: string
  limitLeftSubtitle: string
}

export interface SubscriptionTariffCategory {
  title: string
  label?: {text: string; icon?: string}
  tariffs: SubscriptionTariff[]
}

/** One package: so many bids in a period. It may stand in several categories. */
export interface SubscriptionTariff {
  id: number
  title: string
  subtitle: string
  limit: number | string
  price: {
    total: number
    currency: string
    /** Before the discount. */
    base?: number
    perDay?: number | string
    /** The total is paid on top of the active package. */
    isAdd?: boolean
  }
  /** True in a purchase. */
  selected?: boolean
}

export interface SubscriptionServicesData {
  title: string
  addActionText?: string
  selected: SubscriptionServiceTag[]
  labels?: SubscriptionLabelData[]
  remoteToggle?: {title: string; subtitle: string; on: boolean}
}

export interface SubscriptionServiceTag {
  id: number
  name: string
  removable?: boolean
  icon?: string
}

export interface SubscriptionLabelData {
  text: string
  icon?: string
  textColor: string
  backgroundColor: string
}

export interface PrepZubsRequest {
  /** The server chooses the services and the switch. */
  initial: boolean
  type?: string
  selectedServicesIds?: number[]
  remoteToggleState?: boolean
  purchasedId?: number
  orderId?: string
}

export interface ZubsBuyRequest {
  tariff: SubscriptionTariff
  selectedServicesIds: number[]
  purchasedId?: number
  zubsV2: true
  moneyPrice?: number
  bonusPrice?: number
  currency?: string
  checkTransaction?: boolean
}

export interface ZubsBuyAnswer {
  success: boolean
  /** Shown whatever `success` says. */
  alert?: {title?: string; message: string}
}
