import type {MapPoint} from '~/platform/map/contract'
import type {MetroLineColors} from '~/shared/ui/uikit/components/MetroGroup/metroMarkers'

export enum PrepGeoSettingsCode {
  PREP_ADDRESS = 'prepAddress',
  /** Where the specialist receives clients. */
  AT_HOME = 'atHome',
  /** Where the specialist goes to them. */
  AT_CLIENT = 'atClient',
  DIST = 'dist',
}

export enum PrepGeoSettingsType {
  EXACT = 'exact',
  GEO_LIST = 'geoList',
  TOGGLE = 'toggle',
}

export interface GeoSettingsScreenData {
  /** The specialist works only remotely. */
  isCityWeb: boolean
  notification?: GeoNotification
  details: GeoBlock[]
  disableAtHomeConfirmTexts?: ConfirmTexts
  disableAtClientConfirmTexts?: ConfirmTexts
  disableDistConfirmTexts?: ConfirmTexts
  defaultCenter?: MapPoint
}

export interface GeoBlock {
  code: PrepGeoSettingsCode
  title: string
  description?: string
  type: PrepGeoSettingsType
  /** Absent where the block can't be switched. */
  isEnabled?: boolean
  notification?: GeoNotification
  details?: {items?: GeoItem[]; isMultiple?: boolean; multipleLimit?: number}
}

export interface GeoNotification {
  type: string
  text: string
}

export interface ConfirmTexts {
  title: string
  description: string
  /** Without it the step can only be cancelled. */
  submitButtonText?: string
}

export interface AddressItem {
  id: number
  title: string
  description: string | null
  coords?: MapPoint
}

interface PlaceItem {
  id: number
  title: string
  lineColors?: MetroLineColors[]
}

export type GeoItem = AddressItem | PlaceItem

export interface AddressToSave extends MapPoint {
  /** Absent for a new address. */
  id?: number
  code: PrepGeoSettingsCode
  /** The specialist has agreed to move to another region. */
  isTransfer?: true
}

export const isAddressItem = (item: GeoItem | undefined): item is AddressItem =>
  !!item && 'description' in item

export const itemsOf = (block: GeoBlock | undefined) => block?.details?.items ?? []

/** No way of working is set up. The own address doesn't count as one. */
export const isShownGeneralNotification = (
  record: Pick<GeoSettingsScreenData, 'details'> | null | undefined,
) => (record?.details ?? []).every(block => isIdle(block) || block.code === PrepGeoSettingsCode.PREP_ADDRESS)

/** Switched off or, where there is no switch, empty. */
export const isIdle = (block: GeoBlock) =>
  block.isEnabled === undefined ? itemsOf(block).length === 0 : !block.isEnabled
