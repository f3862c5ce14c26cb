/*
 * Gathers the requests of the geo settings, two query descriptions with their cache keys, and
 * helpers that change or refresh the cached answers. After a save, `changeShownBlock` or
 * `changeShownPlaces` rewrites the blocks with the given code at once, and `reload` can then ask
 * the server for the whole answer. Changes are made on copies. With no cached screen the updater
 * returns undefined and nothing is written.
 */
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {GeoService, GetPrepHintPlacesMapCodes} from '~/entities/geo'
import {outdatingBoard} from '~/entities/ke-orders-entity'
import {
  type GeoBlock,
  type GeoItem,
  type GeoSettingsScreenData,
  itemsOf,
  type PrepGeoSettingsCode,
} from './GeoSettingsScreenData'

/**
 * The requests that change settings are wrapped in `outdatingBoard`; the fetch and the preliminary
 * address check are not.
 */
export const GeoSettingsService = {
  fetchPrepGeoSettingsScreen: apiV2RequestCreator('getPrepGeoSettingsScreen'),
  savePrepVyezd: outdatingBoard(apiV2RequestCreator('savePrepVyezd')),
  tryToSavePrepAddress: apiV2RequestCreator('tryToSavePrepAddress'),
  savePrepAddress: outdatingBoard(apiV2RequestCreator('savePrepAddress')),
  toggleSettingsBlock: outdatingBoard(apiV2RequestCreator('toggleGeoSettings')),
  deletePrepAddress: outdatingBoard(apiV2RequestCreator('deletePrepAddress')),
}

export const GEO_SETTINGS_SCREEN = '@@zelko/profile/GEO_SETTINGS_SCREEN'
const GEO_SETTING_HINT_PLACES = '@@zelko/profile/GEO_SETTING_HINT_PLACES'

export const GeoSettingsScreen = {
  queryKey: [GEO_SETTINGS_SCREEN],
  // The method is looked up at the time of the call, so a spy put on the service later still takes
  // effect. The arrow also keeps the query context from reaching the request as its argument.
  queryFn: () => GeoSettingsService.fetchPrepGeoSettingsScreen(),
}

export const GeoSettingsHintPlaces = {
  queryKey: [GEO_SETTING_HINT_PLACES],
  queryFn: () => GeoService.fetchHintPlaces({typeId: GetPrepHintPlacesMapCodes.GEO_SETTINGS}),
}

/** Shows a saved change at once: the load after it may fail. */
export const changeShownBlock = (code: PrepGeoSettingsCode, change: (block: GeoBlock) => Partial<GeoBlock>) =>
  queryCache.setQueryData<GeoSettingsScreenData>(
    GeoSettingsScreen.queryKey,
    screen =>
      screen && {
        ...screen,
        details: screen.details.map(block => (block.code === code ? {...block, ...change(block)} : block)),
      },
  )

/**
 * The former details are spread first, so `isMultiple` and `multipleLimit` survive a change of
 * items. A block without details gives `change` an empty list and ends up with details that hold
 * only the new items.
 */
export const changeShownPlaces = (code: PrepGeoSettingsCode, change: (items: GeoItem[]) => GeoItem[]) =>
  changeShownBlock(code, block => ({details: {...block.details, items: change(itemsOf(block))}}))

/** The address as `savesOf` knows it, which keeps its saves in order. */
export const addressSubject = (idOrCode: number | string) => `address-${idOrCode}`

/** After a change: asks again however young the cached answer is. It never rejects. */
export const reload = ({queryKey}: {queryKey: readonly unknown[]}, options?: {cancelRefetch: boolean}) =>
  queryCache.invalidateQueries({queryKey}, options)
