/*
 * Turns a project or a specialty, the search text and the current choice into the flat rows of the
 * edit screen. The nodes of the level are filtered by title and become specialty rows with their
 * tick, changed price and count. What follows them depends on pending changes and suggestions: a
 * spacer, a header with further suggestions, or nothing. It keeps no state, so the same inputs
 * give equal rows.
 */
import {
  type PendingPrices,
  type Project,
  type ServicePrice,
  SpecialtyListDataType,
  type SpecialtyNode,
  type SpecialtySuggest,
} from '~/entities/specialties'
import {CircleCheckboxState} from '~/shared/ui/uikit-rke/fields/CircleCheckbox'

export const SPECIALTY_LIST_ITEM = 'SPECIALTY_LIST_ITEM'
export const HEADER_LIST_ITEM = 'HEADER_LIST_ITEM'
export const SEARCH_LIST_ITEM = 'SEARCH_LIST_ITEM'
export const FREE_SPACER_ITEM = 'FREE_SPACER_ITEM'

/**
 * Everything a row needs to draw itself is worked out beforehand, so the renderer reads no editor
 * state.
 */
interface SpecialtyRow {
  id: string
  title: string
  specialty: SpecialtyNode
  isMainSpecialtyOnTheScreen: boolean
  isHighlighting: boolean
  isSaveRequired: boolean
  onPressEditPrice(specialty: SpecialtyNode): void
  checkboxState: CircleCheckboxState
  changedPrice?: ServicePrice
  selectedChildrenCount: number
}

/**
 * `type` tells which `data` a row has, and each `data` has an `id` for the list's key.
 */
export type FlatListItem =
  | {type: typeof SPECIALTY_LIST_ITEM; data: SpecialtyRow}
  | {type: typeof SEARCH_LIST_ITEM; data: SpecialtySuggest}
  | {type: typeof HEADER_LIST_ITEM; data: {id: string; title: string}}
  | {type: typeof FREE_SPACER_ITEM; data: {id: string; title: string}}

const HEADER: FlatListItem = {
  type: HEADER_LIST_ITEM,
  data: {id: 'other-specialties', title: 'Другие специальности'},
}
const SPACER: FlatListItem = {type: FREE_SPACER_ITEM, data: {id: 'free-spacer', title: ''}}

export interface ListInputs extends Pick<SpecialtyRow, 'isSaveRequired' | 'onPressEditPrice'> {
  dataType: SpecialtyListDataType
  mainSpecialty?: SpecialtyNode
  mainProject?: Project
  search: string
  suggestions?: SpecialtySuggest[]
  highlightId?: string
  selectedItems: string[]
  autoselectedItems: string[]
  /**
   * Forced services that have been unticked. They need a list of their own because a forced
   * service counts as added by default, without being in `autoselectedItems`.
   */
  forcedAutoselectedUnselectedItems: string[]
  pricesToSave: PendingPrices
}

/**
 * A project lists its specialties but not itself. A specialty comes first in its own list,
 * followed by its direct children; deeper levels are left out. While the node is missing, the list
 * is empty.
 */
function nodesOf({dataType, mainProject, mainSpecialty}: ListInputs) {
  if (dataType === SpecialtyListDataType.PROJECT) return mainProject?.specialties ?? []
  return mainSpecialty ? [mainSpecialty, ...(mainSpecialty.children ?? [])] : []
}

export function generateFlatListData(inputs: ListInputs): FlatListItem[] {
  const {isSaveRequired, onPressEditPrice, suggestions = []} = inputs
  const selected = new Set(inputs.selectedItems)
  const autoselected = new Set(inputs.autoselectedItems)
  const untickedForced = new Set(inputs.forcedAutoselectedUnselectedItems)

  // A choice by hand wins over an automatic one, so an id in both lists is fully ticked. Unticking
  // a forced service cancels just the forced part: an id that is also in `autoselectedItems` stays
  // half ticked.
  function checkboxStateOf({id, isForcedAutoselected}: SpecialtyNode) {
    if (selected.has(id)) return CircleCheckboxState.SELECTED
    const isAdded = autoselected.has(id) || (isForcedAutoselected && !untickedForced.has(id))
    return isAdded ? CircleCheckboxState.SEMISELECTED : CircleCheckboxState.NOT_SELECTED
  }

  // The main specialty is recognised by reference, so it must be the very object passed in the
  // inputs. The count covers direct children found in one of the two lists; a forced child in
  // neither is not counted.
  const rowOf = (node: SpecialtyNode): FlatListItem => ({
    type: SPECIALTY_LIST_ITEM,
    data: {
      id: node.id,
      title: node.title,
      specialty: node,
      isMainSpecialtyOnTheScreen: node === inputs.mainSpecialty,
      isHighlighting: node.id === inputs.highlightId,
      isSaveRequired,
      onPressEditPrice,
      checkboxState: checkboxStateOf(node),
      changedPrice: inputs.pricesToSave[node.id],
      selectedChildrenCount:
        node.children?.filter(({id}) => selected.has(id) || autoselected.has(id)).length ?? 0,
    },
  })

  const searched = inputs.search.toLowerCase()
  const nodes = nodesOf(inputs).filter(({title}) => title.toLowerCase().includes(searched))
  const rows = nodes.map(rowOf)
  // Pending changes leave out the suggestions, which would lead away to another list.
  if (isSaveRequired) return [...rows, SPACER]

  // Compared with the nodes left after the search, not with the whole level. A service whose title
  // doesn't match the text can therefore still appear as a suggestion.
  const others = suggestions.filter(({id}) => !nodes.some(node => node.id === id))
  if (others.length)
    return [...rows, HEADER, ...others.map(data => ({type: SEARCH_LIST_ITEM, data}) as const)]
  // With nothing to show, the spacer alone keeps the list from being empty.
  return rows.length ? rows : [SPACER]
}
