// No screen reaches this: the editor's screens keep their state in `phoneState.ts`.
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {useAtomValue} from 'jotai'
import type {PendingPrices, PriceWarning, SpecialtyNode, SpecialtySuggest} from '../records'
import {setterOf, valuesAtomOf, withoutKey} from './atomGroup'
import {commonOperations, useSpecialityEditorCommonState} from './commonState'

/** For an editor that shows the whole tree on one page, in sections that unfold. */
export const specialityEditorWebAtoms = {
  /** By service id. */
  warnings: accountAtom<Record<string, PriceWarning[]>>({}),
  settingsPopup: accountAtom<SpecialtyNode | undefined>(undefined),
  searchSuggestions: accountAtom<SpecialtySuggest[]>([]),
  scrollingToItem: accountAtom<string | undefined>(undefined),
  forceSaveButton: accountAtom(false),
  savingState: accountAtom<LoadingState>(LoadingState.UNKNOWN),
  pricesSnapshot: accountAtom<PendingPrices>({}),
  validationsInFlight: accountAtom(0),
  openedSections: accountAtom<string[]>([]),
  halfOpenedSections: accountAtom<string[]>([]),
  hideUnconfiguredMark: accountAtom(false),
}

/**
 * The public atoms are aliased here, and `setters` below leaves out three of them: warnings,
 * running validations and opened sections. Code that uses the hook therefore changes those through
 * the named operations, which keep the rules about them.
 */
const atoms = specialityEditorWebAtoms
const webValuesAtom = valuesAtomOf(atoms)

const setWarnings = setterOf(atoms.warnings)
const setValidationsInFlight = setterOf(atoms.validationsInFlight)
const setOpenedSections = setterOf(atoms.openedSections)

const setters = {
  setSettingsPopup: setterOf(atoms.settingsPopup),
  setSearchSuggestions: setterOf(atoms.searchSuggestions),
  setScrollingToItem: setterOf(atoms.scrollingToItem),
  setForceSaveButton: setterOf(atoms.forceSaveButton),
  setSavingState: setterOf(atoms.savingState),
  setPricesSnapshot: setterOf(atoms.pricesSnapshot),
  setHalfOpenedSections: setterOf(atoms.halfOpenedSections),
  setHideUnconfiguredMark: setterOf(atoms.hideUnconfiguredMark),
}

/**
 * Takes the id out of both lists, so a half-opened section closes as well. An id that stands in
 * neither changes nothing in them.
 */
function closeSection(id: string) {
  const without = (ids: string[]) => ids.filter(other => other !== id)
  setOpenedSections(without)
  setters.setHalfOpenedSections(without)
}

const webOperations = {
  ...setters,
  closeSection,
  openSection(id: string) {
    // Closing first keeps an id from standing twice among the opened sections, or in both lists at
    // once. With "a" and "b" open, opening "a" again gives "b", "a".
    closeSection(id)
    setOpenedSections(ids => [...ids, id])
  },
  // Replaces the warnings held for this id and doesn't append to them.
  addWarning: (id: string, warnings: PriceWarning[]) => setWarnings(held => ({...held, [id]: warnings})),
  removeWarning: (id: string) => setWarnings(held => withoutKey(held, id)),
  // A count and not a flag, because checks can overlap: after two starts and one end it is 1, so
  // one check still runs. Each start needs its own end.
  startValidation: () => setValidationsInFlight(count => count + 1),
  // A surplus end at 0 would give -1, and the next start would then read as 0.
  endValidation: () => setValidationsInFlight(count => Math.max(count - 1, 0)),
  /** Drops the pending prices and what was said or opened about them. */
  resetEditor() {
    // The pending prices live in the common state, so they are cleared there. Opened sections,
    // search suggestions and the validation count stay as they are, so a check that is still
    // running must end as usual.
    commonOperations.setPricesToSave({})
    setWarnings({})
    setters.setPricesSnapshot({})
    setters.setSettingsPopup(undefined)
    setters.setForceSaveButton(false)
    setters.setSavingState(LoadingState.UNKNOWN)
  },
}

export const useSpecialityEditorWebState = () => ({
  ...useSpecialityEditorCommonState(),
  ...useAtomValue(webValuesAtom),
  ...webOperations,
})
