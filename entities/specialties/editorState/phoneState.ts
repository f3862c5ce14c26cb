import {accountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore, useAtomValue} from 'jotai'
import {
  type OverviewItem,
  type PendingPrices,
  type PriceWarning,
  type SpecialtySuggest,
  ValidationStatus,
} from '../records'
import {setterOf, valuesAtomOf} from './atomGroup'
import {commonOperations, readCommonState, useSpecialityEditorCommonState} from './commonState'

interface ListSearch {
  suggestions: SpecialtySuggest[]
  isLoading: boolean
}

interface ViewInfo {
  title: string
  navigateToAddUrl?: string
  disableNativeEditor?: boolean
}

export const specialityEditorRkeAtoms = {
  /** By the id of the specialty or project that a list shows. */
  specialtyInfoMap: accountAtom<Record<string, ListSearch | undefined>>({}),
  /** By service id. */
  priceWarnings: accountAtom<Record<string, PriceWarning[] | undefined>>({}),
  /** By service id. The typed prices that the server has refused: they are stored nowhere else. */
  refusedPrices: accountAtom<PendingPrices>({}),
  savingStatus: accountAtom<ValidationStatus>(ValidationStatus.VALIDAION_STATUS_UNKNOWN),
  /** An untick leaves no pending price, and has to be saved or cancelled all the same. */
  forceBlockNavigation: accountAtom(false),
  isValidating: accountAtom(false),
  isSaving: accountAtom(false),
  specialtiesView: accountAtom<OverviewItem[]>([]),
  isLoadingSpecialtiesViewList: accountAtom(false),
  info: accountAtom<ViewInfo>({title: '', navigateToAddUrl: '', disableNativeEditor: false}),
  isSuggestsLoading: accountAtom(false),
  suggests: accountAtom<SpecialtySuggest[] | undefined>(undefined),
}

const atoms = specialityEditorRkeAtoms
const phoneValuesAtom = valuesAtomOf(atoms)

const phoneOperations = {
  setSpecialtyInfoMap: setterOf(atoms.specialtyInfoMap),
  setPriceWarnings: setterOf(atoms.priceWarnings),
  setRefusedPrices: setterOf(atoms.refusedPrices),
  setSavingStatus: setterOf(atoms.savingStatus),
  setForceBlockNavigation: setterOf(atoms.forceBlockNavigation),
  setIsValidating: setterOf(atoms.isValidating),
  setIsSaving: setterOf(atoms.isSaving),
  setSpecialtiesView: setterOf(atoms.specialtiesView),
  /** The misspelt name is kept. */
  seIsLoadingSpecialtiesViewList: setterOf(atoms.isLoadingSpecialtiesViewList),
  setInfo: setterOf(atoms.info),
  setIsSuggestsLoading: setterOf(atoms.isSuggestsLoading),
  setSuggests: setterOf(atoms.suggests),
}

/** The editor's state for code outside components. */
export const editorState = {
  read: () => ({...readCommonState(), ...getDefaultStore().get(phoneValuesAtom)}),
  ...commonOperations,
  ...phoneOperations,
}

export const useSpecialityEditorRkeState = () => ({
  ...useSpecialityEditorCommonState(),
  ...useAtomValue(phoneValuesAtom),
  ...phoneOperations,
})
