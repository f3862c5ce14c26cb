import {useSpecialityEditorRkeState} from '~/entities/specialties'
import {
  checkSpecialty,
  removePriceToSave,
  removePriceWarning,
  resetSpecialties,
  uncheckSpecialty,
  validatePrice,
} from './choice'
import {getRootSpecialties, getRootSpecialty, loadSpecialties} from './loading'
import {save} from './save'
import {loadSuggests, resetSearchSuggestions, search} from './searching'

/** The whole editor. It redraws its user at every change: what needs only a little reads that atom itself. */
export function useSpecialityEditor() {
  const state = useSpecialityEditorRkeState()
  return {
    ...state,
    /** Changes are pending: they have to be saved or cancelled before any list is left. */
    blockNavigation: state.forceBlockNavigation || Object.keys(state.pricesToSave).length > 0,
    loadSpecialties,
    loadSuggests,
    getRootSpecialties,
    getRootSpecialty,
    checkSpecialty,
    uncheckSpecialty,
    removePriceToSave,
    removePriceWarning,
    validatePrice,
    resetSpecialties,
    save,
    search,
    resetSearchSuggestions,
  }
}

export type SpecialityEditor = ReturnType<typeof useSpecialityEditor>
