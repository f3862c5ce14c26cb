/*
 * Gathers the mobile API requests for viewing, checking and saving a specialist's services. Apart
 * from the overview, each entry is the created request itself, so callers pass its payload
 * directly.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

const getSpecialtiesOverview = apiV2RequestCreator('getSpecialtiesOverview')

export const SpecialtiesService = {
  // Wrapped so that `newSpecialtiesView` is sent as true every time and callers choose only the
  // mode.
  fetchSpecialtiesOverview: (inSpecialtiesEditorViewMode?: boolean) =>
    getSpecialtiesOverview({newSpecialtiesView: true, inSpecialtiesEditorViewMode}),
  fetchSpecialtiesSuggests: apiV2RequestCreator('getSpecialtiesSuggests'),
  fetchRootSpecialties: apiV2RequestCreator('getRootSpecialties'),
  fetchRootSpecialty: apiV2RequestCreator('getFullTreeForSpecialtyById'),
  validatePriceRequest: apiV2RequestCreator('validatePrepService'),
  saveSpecialties: apiV2RequestCreator('savePrepServices'),
}
