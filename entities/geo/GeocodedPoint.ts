import type {MapPoint} from '~/platform/map/contract'

export interface GeocodedPoint extends MapPoint {
  /** The street and the house. */
  address: string
  /** The settlement. */
  location: string
  country: string
}

export type HintPlace = Pick<GeocodedPoint, 'address' | 'location'>

export interface HintPlaces {
  favorites?: HintPlace[]
  history: HintPlace[]
}

/** Which screen asks the geocoder. */
export enum GeoCoderLogTag {
  KEFormAddressMap = 'KEFormAddressMap',
  RegistrationAddressMap = 'RegistrationAddressMap',
  GeoSettingsSuggestions = 'GeoSettingsSuggestions',
  GeoSettingsMap = 'GeoSettingsMap',
}

/** The list of hint places that is meant, as its `typeId`. */
export enum GetPrepHintPlacesMapCodes {
  GEO_SETTINGS = 2,
}
