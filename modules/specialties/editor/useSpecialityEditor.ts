import {useSpecialityEditorRkeState} from '~/entities/specialties'
import {
  checkSpecialty,
  hasPendingChanges,
  removePriceToSave,
  removePriceWarning,
  resetSpecialties,
  uncheckSpecialty,
  validatePrice,
} from './choice'
import {getRootSpecialties, getRootSpecialty, loadSpecialties} from './loading'
import {save} from './save'
import {loadSuggests, resetSearchSuggestions, search} from './searching'

/**
 * The whole editor, with more than its screens take from here. It redraws its user at every change: what needs a single
 * value reads that value's atom.
 */
export function useSpecialityEditor() {
  const state = useSpecialityEditorRkeState()
  return {
    ...state,
    blockNavigation: hasPendingChanges(state),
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
