/*
 * Adds the geo settings requests to the shared `MobileMethods` interface by declaration merging,
 * which ties each method name to the types of its data and answer. It has no effect at run time.
 */
import type {
  AddressToSave,
  ConfirmTexts,
  GeoSettingsScreenData,
  PrepGeoSettingsCode,
} from './GeoSettingsScreenData'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getPrepGeoSettingsScreen: {answer: GeoSettingsScreenData}
    /**
     * The flag has the literal type `false`, so passing true doesn't compile.
     */
    savePrepVyezd: {data: {selected: number[]; need_merge_to_parent: false}}
    tryToSavePrepAddress: {
      data: AddressToSave
      answer: {canBeSavedImmediately: boolean; transferInfo?: ConfirmTexts}
    }
    savePrepAddress: {data: AddressToSave}
    toggleGeoSettings: {data: {code: PrepGeoSettingsCode; isEnabled: boolean}}
    deletePrepAddress: {data: {id: number}}
  }
}
