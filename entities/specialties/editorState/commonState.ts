import {useDebouncedCallback} from '@vandro/hooks'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom, getDefaultStore, useAtomValue} from 'jotai'
import type {PendingPrices, Project, SpecialtiesNotice, SpecialtyNode} from '../records'
import {countAutoselected, findNodeByIds} from '../tree'
import {setterOf, valuesAtomOf, withoutKey} from './atomGroup'

const RECALCULATION_DELAY_MS = 200

/** They outlive the editor's screens: the tree is loaded once and reused. */
export const specialityEditorAtoms = {
  isSpecialtiesLoading: accountAtom(false),
  projects: accountAtom<Project[]>([]),
  notifications: accountAtom<SpecialtiesNotice[]>([]),
  /** Follows the choice only through `recalculateAutoselectedItems`. */
  autoselectedItems: accountAtom<string[]>([]),
  selectedItems: accountAtom<string[]>([]),
  unselectedItems: accountAtom<string[]>([]),
  forcedAutoselectedUnselectedItems: accountAtom<string[]>([]),
  pricesToSave: accountAtom<PendingPrices>({}),
}

const atoms = specialityEditorAtoms
const commonValuesAtom = valuesAtomOf(atoms)

/** Nothing subscribes to it, so the tree is walked once for a burst of ticks. */
const currentAutoselectedAtom = atom(get => {
  // An unticked forced service goes with the next save even after "Отмена", so its parent must not tick it again.
  const unticked = [...get(atoms.unselectedItems), ...get(atoms.forcedAutoselectedUnselectedItems)]
  return countAutoselected(get(atoms.projects), get(atoms.selectedItems), unticked)
})

export const readCommonState = () => getDefaultStore().get(commonValuesAtom)

const setProjects = setterOf(atoms.projects)
const setPricesToSave = setterOf(atoms.pricesToSave)

export const commonOperations = {
  setProjects,
  setPricesToSave,
  setNotifications: setterOf(atoms.notifications),
  setIsSpecialtiesLoading: setterOf(atoms.isSpecialtiesLoading),
  setSelectedItems: setterOf(atoms.selectedItems),
  setUnselectedItems: setterOf(atoms.unselectedItems),
  setForcedAutoselectedUnselectedItems: setterOf(atoms.forcedAutoselectedUnselectedItems),

  /** Marks the pending prices as saved from their sheet. No screen reaches it. */
  setSaveSuccess: () =>
    setPricesToSave(prices =>
      Object.fromEntries(
        Object.entries(prices).map(([id, price]) => [
          id,
          {...price, is_range: !!price?.is_range, isEditedFromModal: true},
        ]),
      ),
    ),

  deletePrice: (id: string) => setPricesToSave(prices => withoutKey(prices, id)),

  /** Only for a specialty directly under a project. The misspelt name is kept. */
  updateSpeciltyChildren: (id: string, children: SpecialtyNode[]) =>
    setProjects(projects =>
      projects.map(project => ({
        ...project,
        specialties: project.specialties.map(node => (node.id === id ? {...node, children} : node)),
      })),
    ),

  /** No screen reaches it: the lists count for themselves. */
  getSelectedChildrenCount({children = []}: SpecialtyNode) {
    const {selectedItems, autoselectedItems, forcedAutoselectedUnselectedItems} = readCommonState()
    return children.filter(
      ({id, isForcedAutoselected}) =>
        (isForcedAutoselected && !forcedAutoselectedUnselectedItems.includes(id)) ||
        autoselectedItems.includes(id) ||
        selectedItems.includes(id),
    ).length
  },

  /** False when services have been ticked without anything being priced or unticked below any of them. */
  checkHasConfiguredChildren() {
    const {projects, pricesToSave, unselectedItems} = readCommonState()
    const pendingIds = Object.keys(pricesToSave)
    if (!pendingIds.length) return true
    const configured = new Set([...pendingIds, ...unselectedItems])
    return findNodeByIds(projects, pendingIds).some(node => node.children?.some(({id}) => configured.has(id)))
  },
}

function writeAutoselected() {
  const store = getDefaultStore()
  store.set(atoms.autoselectedItems, store.get(currentAutoselectedAtom))
}

export function useSpecialityEditorCommonState() {
  const recalculateAutoselectedItems = useDebouncedCallback(writeAutoselected, RECALCULATION_DELAY_MS, [])
  return {...useAtomValue(commonValuesAtom), ...commonOperations, recalculateAutoselectedItems}
}
