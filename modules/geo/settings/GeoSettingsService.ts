import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {GeoService, GetPrepHintPlacesMapCodes} from '~/entities/geo'

export const GeoSettingsService = {
  fetchPrepGeoSettingsScreen: apiV2RequestCreator('getPrepGeoSettingsScreen'),
  savePrepVyezd: apiV2RequestCreator('savePrepVyezd'),
  tryToSavePrepAddress: apiV2RequestCreator('tryToSavePrepAddress'),
  savePrepAddress: apiV2RequestCreator('savePrepAddress'),
  toggleSettingsBlock: apiV2RequestCreator('toggleGeoSettings'),
  deletePrepAddress: apiV2RequestCreator('deletePrepAddress'),
}

export const GEO_SETTINGS_SCREEN = '@@zelko/profile/GEO_SETTINGS_SCREEN'
export const GEO_SETTING_HINT_PLACES = '@@zelko/profile/GEO_SETTING_HINT_PLACES'

export const GeoSettingsScreen = {
  queryKey: [GEO_SETTINGS_SCREEN],
  queryFn: () => GeoSettingsService.fetchPrepGeoSettingsScreen(),
}

export const GeoSettingsHintPlaces = {
  queryKey: [GEO_SETTING_HINT_PLACES],
  queryFn: () => GeoService.fetchHintPlaces({typeId: GetPrepHintPlacesMapCodes.GEO_SETTINGS}),
}

/** Of its saves, which keep their order. */
export const addressSubject = (idOrCode: number | string) => `address-${idOrCode}`

/** After a change: asks again however young the cached answer is. It never rejects. */
export const reload = ({queryKey}: {queryKey: readonly unknown[]}, options?: {cancelRefetch: boolean}) =>
  queryCache.invalidateQueries({queryKey}, options)
