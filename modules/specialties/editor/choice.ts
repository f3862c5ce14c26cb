import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {IS_IOS} from '@vandro/utils-rn/platformFlags'
import {getDefaultStore} from 'jotai'
import {
  editorState,
  findNode,
  findNodeByIds,
  flattenNodes,
  getChildrenIdsByCondition,
  mapPriceToValidationRequest,
  type PendingPrices,
  type Project,
  SelectionType,
  type ServicePrice,
  SpecialtiesService,
  type SpecialtyNode,
  savedPriceOf,
  ValidationStatus,
  withoutKey,
} from '~/entities/specialties'
import {layoutAnimation} from '~/platform/layoutAnimation'
import {logEditFailure} from '../logging'
import {SpecialtiesStack} from './listStack'

const adding = (added: string[]) => (ids: string[]) => [...new Set([...ids, ...added])]
const removing = (id: string) => (ids: string[]) => ids.filter(other => other !== id)

export function configureNextSpecialtiesLayoutAnimation() {
  if (IS_IOS) layoutAnimation.animateNext()
}

function readSelection(specialties: SpecialtyNode[]) {
  const nodes = flattenNodes(specialties)
  const idsOf = (type: SelectionType) => nodes.filter(node => node.selectionType === type).map(({id}) => id)
  return {
    selected: idsOf(SelectionType.SELECTION_TYPE_SELECTED),
    unselected: idsOf(SelectionType.SELECTION_TYPE_NONE),
  }
}

/** Replaces the choice with the one that the server has written into the tree. */
export function selectAsSaved(projects: Project[]) {
  const {selected, unselected} = readSelection(projects.flatMap(({specialties}) => specialties))
  editorState.setSelectedItems(selected)
  editorState.setUnselectedItems(unselected)
  // What shows as chosen again must not go with the next save as unticked.
  editorState.setForcedAutoselectedUnselectedItems(ids => ids.filter(id => !selected.includes(id)))
}

/** They have to be saved or cancelled before any list is left. */
export const hasPendingChanges = (state: {forceBlockNavigation: boolean; pricesToSave: PendingPrices}) =>
  state.forceBlockNavigation || Object.keys(state.pricesToSave).length > 0

/** The names of the changed services that stand neither in these specialties nor below them. */
export function pendingOutside(shown: SpecialtyNode[]) {
  const {projects, pricesToSave, unselectedItems} = editorState.read()
  const shownIds = new Set(flattenNodes(shown).map(({id}) => id))
  const unselected = new Set(unselectedItems)
  const isPending = ({id, selectionType}: SpecialtyNode) =>
    id in pricesToSave || (selectionType !== SelectionType.SELECTION_TYPE_NONE && unselected.has(id))
  const pending = findNode(projects, node => !shownIds.has(node.id) && isPending(node))
  return [...new Set(pending.map(({title}) => title))]
}

/** Adds the saved choice of a subtree that has come later. What the specialist has changed meanwhile stays. */
export function addSavedSelection(specialty: SpecialtyNode) {
  const {selectedItems, unselectedItems} = editorState.read()
  const known = new Set([...selectedItems, ...unselectedItems])
  const {selected, unselected} = readSelection([specialty])
  editorState.setSelectedItems(adding(selected.filter(id => !known.has(id))))
  editorState.setUnselectedItems(adding(unselected.filter(id => !known.has(id))))
}

export function checkSpecialty(id: string) {
  const [node] = findNodeByIds(editorState.read().projects, [id])
  if (!node) {
    logEditFailure('Failed to find specialty during checking.', {
      specialtyId: id,
      stack: SpecialtiesStack.stack,
    })
    return
  }
  configureNextSpecialtiesLayoutAnimation()
  // A save sends only the services that have a pending price.
  editorState.setPricesToSave(prices => (prices[id] ? prices : {...prices, [id]: savedPriceOf(node)}))
  editorState.setSelectedItems(adding([id]))
  editorState.setUnselectedItems(removing(id))
  editorState.setForcedAutoselectedUnselectedItems(removing(id))
}

export const removePriceToSave = (id: string) => editorState.deletePrice(id)

export function uncheckSpecialty(id: string, isForcedAutoselected: boolean) {
  configureNextSpecialtiesLayoutAnimation()
  removePriceToSave(id)
  removeRefusedPrice(id)
  editorState.setForceBlockNavigation(true)
  if (isForcedAutoselected) {
    const [node] = findNodeByIds(editorState.read().projects, [id])
    const below = node ? getChildrenIdsByCondition(node, child => !!child.isForcedAutoselected) : []
    editorState.setForcedAutoselectedUnselectedItems(adding([...below, id]))
  }
  editorState.setSelectedItems(removing(id))
  editorState.setUnselectedItems(adding([id]))
}

export const removePriceWarning = (id: string) =>
  editorState.setPriceWarnings(warnings => withoutKey(warnings, id))

const removeRefusedPrice = (id: string) => editorState.setRefusedPrices(prices => withoutKey(prices, id))

/** Asks the server about a price. One that passes becomes the service's pending price, and selects it. */
export async function validatePrice(id: string, price: ServicePrice, acceptsWarning = false) {
  const account = watchAccount()
  editorState.setIsValidating(true)
  try {
    const {status, messages} = await SpecialtiesService.validatePriceRequest(
      mapPriceToValidationRequest(id, price),
    )
    const passes =
      status === ValidationStatus.VALIDATION_STATUS_OK ||
      (acceptsWarning && status === ValidationStatus.VALIDATION_STATUS_WARNING)
    if (passes) {
      checkSpecialty(id)
      removePriceWarning(id)
      removeRefusedPrice(id)
      editorState.setPricesToSave(prices => ({...prices, [id]: price}))
    } else {
      editorState.setPriceWarnings(warnings => ({...warnings, [id]: messages}))
      editorState.setRefusedPrices(prices => ({...prices, [id]: price}))
    }
    return passes
  } catch (error) {
    logEditFailure('Failed to send validate prep service request.', {error})
    throw error
  } finally {
    if (account.isCurrent()) editorState.setIsValidating(false)
  }
}

/** Of pending services whose save got no answer: the server may have them already. */
export const unansweredIdsAtom = accountAtom<string[]>([])

/** Drops the pending changes. Forced services that were unticked stay so, and go with the next save. */
export function resetSpecialties(reselect = true) {
  configureNextSpecialtiesLayoutAnimation()
  editorState.setPricesToSave({})
  editorState.setPriceWarnings({})
  editorState.setRefusedPrices({})
  editorState.setForceBlockNavigation(false)
  getDefaultStore().set(unansweredIdsAtom, [])
  if (reselect) selectAsSaved(editorState.read().projects)
}
