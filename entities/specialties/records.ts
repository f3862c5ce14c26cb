/** What a list of the editor shows: the children of one specialty, or the specialties of one project. */
export const SpecialtyListDataType = {SPECIALTY: 'specialty', PROJECT: 'project'} as const
export type SpecialtyListDataType = (typeof SpecialtyListDataType)[keyof typeof SpecialtyListDataType]

export const SpecialtiesBlockCode = {
  SPECIALTIES: 'specialties',
  DISCOUNT: 'discount',
  WORK_CONDITIONS: 'work_conditions',
} as const
export type SpecialtiesBlockCode = (typeof SpecialtiesBlockCode)[keyof typeof SpecialtiesBlockCode]

export const SelectionType = {
  SELECTION_TYPE_NONE: 'none',
  SELECTION_TYPE_SELECTED: 'selected',
  SELECTION_TYPE_AUTOSELECTED: 'autoselected',
  SELECTION_TYPE_FORCED_AUTOSELECTED: 'forcedAutoselected',
  SELECTION_TYPE_NOT_SELECTABLE: 'notSelectable',
  SELECTION_TYPE_FORBIDDEN: 'forbidden',
  SELECTION_TYPE_UNKNOWN: 'unknown',
} as const
export type SelectionType = (typeof SelectionType)[keyof typeof SelectionType]

/** The field of a price that a message of the server is about. */
export const WarningId = {
  WARNING_ID_PRICE_FROM: 'price_from',
  WARNING_ID_PRICE_TO: 'price_to',
  WARNING_ID_EDIZM_ID: 'edizm_id',
  WARNING_ID_COMMENT: 'comment',
} as const
export type WarningId = (typeof WarningId)[keyof typeof WarningId]

export const ValidationStatus = {
  VALIDATION_STATUS_OK: 'ok',
  VALIDATION_STATUS_ERROR: 'error',
  VALIDATION_STATUS_WARNING: 'warning',
  /** The misspelt name is kept. */
  VALIDAION_STATUS_UNKNOWN: 'unknown',
} as const
export type ValidationStatus = (typeof ValidationStatus)[keyof typeof ValidationStatus]

/** A top-level area of services. */
export interface Project {
  id: string
  title: string
  specialties: SpecialtyNode[]
}

/** A specialty directly under a project, or a service at any depth below it. One node may stand at several places. */
export interface SpecialtyNode {
  /** Digits. */
  id: string
  title: string
  isSpecialty?: boolean
  selectionType: SelectionType
  /** The server has chosen it, and it counts as chosen until the specialist unticks it. */
  isForcedAutoselected?: boolean
  /** Above zero: choosing this node chooses that one. Below zero: this node doesn't follow that parent. */
  links?: {id: string; inh: number}[]
  /** Absent while they are not loaded. */
  children?: SpecialtyNode[]
  /** It has children that are not loaded yet. */
  hasChildren?: boolean
  /** The exact price, or the lower bound of a range. */
  price?: number
  secondPrice?: number
  isRange?: boolean
  selectedUnit?: string
  /** A name is printed after "за". */
  units?: {id: string; name: string}[]
  comment?: string
  currency?: string
  isUnconfiguredByPrep?: boolean
  forbiddenInfo?: {description?: string; button?: SpecialtiesButton & {linkTitle?: string}}
}

export interface SpecialtiesButton {
  title: string
  deeplink?: string
  link?: string
  action?: {id: string; value?: string}
}

export interface ServicePrice {
  /** The exact price, or the lower bound of a range. */
  price_from?: number
  price_to?: number
  is_range?: boolean
  /** One of the node's `units`. */
  edizm_id?: string
  comment?: string
  /** Set by `setSaveSuccess`, and read by nobody. */
  isEditedFromModal?: boolean
}

export type ServicePriceWithId = ServicePrice & {id: string}

/** By service id. */
export type PendingPrices = Record<string, ServicePrice | undefined>

export interface PriceWarning {
  id: WarningId
  /** Only "error" marks the field invalid. */
  type: ValidationStatus
  message: string
}

export interface SaveRequest {
  unselected: string[]
  selected: ServicePriceWithId[]
  forcedAutoselectedUnselected: string[]
}

export interface SpecialtiesOverview {
  title: string
  details: OverviewBlock[]
  notifications?: SpecialtiesNotice[]
  /** Services are added on the page at `navigateToAddUrl`. */
  disableNativeEditor?: boolean
}

export interface OverviewBlock {
  code: SpecialtiesBlockCode
  title: string
  details: OverviewItem[]
  navigateToAddUrl?: string
}

export interface OverviewItem {
  /** Among the work conditions, the code of a questionnaire field. */
  id: string
  title: string
  description?: string
  priceInfo?: string
  isSpecifiedPrice?: boolean
  isBlocked?: boolean
  isUnconfiguredByPrep?: boolean
  totalServicesCount?: number
  selectedServicesCount?: number
  servicesWithSpecifiedPriceCount?: number
}

export interface SpecialtiesNotice {
  id?: string
  type: 'warning' | 'info'
  title?: string
  text: string
  status?: string
  can_hide?: boolean
  button?: SpecialtiesButton
}

export interface SpecialtySuggest {
  id: string
  title: string
  /** It has a list of its own. */
  is_specialty: boolean
  /** The node whose list holds a suggested service. */
  parent_id: string
}
