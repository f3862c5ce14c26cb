import type {
  PriceWarning,
  Project,
  SaveRequest,
  ServicePriceWithId,
  SpecialtiesNotice,
  SpecialtiesOverview,
  SpecialtyNode,
  SpecialtySuggest,
  ValidationStatus,
} from './records'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getSpecialtiesOverview: {
      data: {newSpecialtiesView: true; inSpecialtiesEditorViewMode?: boolean}
      answer: SpecialtiesOverview
    }
    getSpecialtiesSuggests: {data: {searchQuery: string}; answer: SpecialtySuggest[]}
    /** Only the specialties that hold a required id come with their children. */
    getRootSpecialties: {
      data: {required_specialties_ids: string[]}
      answer: {projects: Project[]; notifications?: SpecialtiesNotice[]}
    }
    /** Answers with the top-level specialty that holds the id. */
    getFullTreeForSpecialtyById: {data: {specialty_id: string}; answer: SpecialtyNode}
    validatePrepService: {
      data: ServicePriceWithId
      answer: {status: ValidationStatus; messages?: PriceWarning[]}
    }
    savePrepServices: {data: SaveRequest; answer: {status: ValidationStatus}}
  }
}
