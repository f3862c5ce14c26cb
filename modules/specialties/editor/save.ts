import {watchAccount} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {outdateBoard} from '~/entities/ke-orders-entity'
import {
  editorState,
  findNode,
  type Project,
  type SaveRequest,
  SelectionType,
  SpecialtiesService,
  type SpecialtyNode,
  ValidationStatus,
} from '~/entities/specialties'
import {logEditFailure} from '../logging'
import {resetSpecialties, unansweredIdsAtom} from './choice'
import {SpecialtiesStack} from './listStack'
import {expireTree, getRootSpecialties, isTreeExpired} from './loading'

export const isSaved = (status?: ValidationStatus) =>
  status === ValidationStatus.VALIDATION_STATUS_OK || status === ValidationStatus.VALIDATION_STATUS_WARNING

function pendingChanges(addedElsewhere?: Set<string>): SaveRequest {
  const {pricesToSave, unselectedItems, forcedAutoselectedUnselectedItems} = editorState.read()
  return {
    unselected: unselectedItems.filter(id => !addedElsewhere?.has(id)),
    selected: Object.entries(pricesToSave).flatMap(([id, price]) => {
      if (!price) return []
      const {is_range, price_from, price_to, comment, edizm_id} = price
      return {id, is_range, price_from, price_to, comment, edizm_id}
    }),
    forcedAutoselectedUnselected: forcedAutoselectedUnselectedItems,
  }
}

const chosenIn = (projects: Project[]) =>
  findNode(projects, ({selectionType}) => selectionType !== SelectionType.SELECTION_TYPE_NONE).map(
    ({id}) => id,
  )

/** The services that have been added on the site or on another phone since the tree was loaded. */
async function findAddedElsewhere() {
  const {projects: held} = editorState.read()
  const loaded = held.flatMap(({specialties}) => specialties.filter(({children}) => children))
  const {projects} = await SpecialtiesService.fetchRootSpecialties({
    required_specialties_ids: loaded.map(({id}) => id),
  })
  const chosenBefore = new Set([...chosenIn(held), ...getDefaultStore().get(unansweredIdsAtom)])
  return new Set(chosenIn(projects).filter(id => !chosenBefore.has(id)))
}

/** Whether more is saved than prices. */
function changesChoice({selected, unselected}: SaveRequest) {
  const chosen = new Set(chosenIn(editorState.read().projects))
  return selected.some(({id}) => !chosen.has(id)) || unselected.some(id => chosen.has(id))
}

/** The tree as the server has it after this save. The next price sheet and the next "Отмена" start from it. */
function withSaved(projects: Project[], {selected, unselected}: SaveRequest): Project[] {
  const prices = new Map(selected.map(price => [price.id, price]))
  const removed = new Set(unselected)

  function update(held: SpecialtyNode): SpecialtyNode {
    const node = {...held, children: held.children?.map(update)}
    const price = prices.get(node.id)
    if (!price)
      return removed.has(node.id) ? {...node, selectionType: SelectionType.SELECTION_TYPE_NONE} : node
    return {
      ...node,
      selectionType: SelectionType.SELECTION_TYPE_SELECTED,
      price: price.price_from,
      secondPrice: price.price_to,
      isRange: price.is_range,
      selectedUnit: price.edizm_id,
      comment: price.comment,
    }
  }

  return projects.map(project => ({...project, specialties: project.specialties.map(update)}))
}

/** Sends all changes, which stay pending unless they are saved. Gives the answer's status, or nothing without one. */
export async function save(): Promise<ValidationStatus | undefined> {
  const account = watchAccount()
  editorState.setIsSaving(true)
  let sentIds: string[] = []
  try {
    // The server removes every service that a save names as not chosen, and a list may have been open for days.
    const changes = pendingChanges(isTreeExpired() ? await findAddedElsewhere() : undefined)
    sentIds = changes.selected.map(({id}) => id)
    const {status} = await SpecialtiesService.saveSpecialties(changes)
    if (!isSaved(status)) {
      logEditFailure('Failed to save new specialties.', {status})
      return status
    }

    if (changesChoice(changes)) outdateBoard()
    const isReloaded = await getRootSpecialties(true)
    if (!account.isCurrent()) return
    if (!isReloaded) editorState.setProjects(projects => withSaved(projects, changes))
    resetSpecialties(false)
    // A turn later: the list that reacts to it finds the save over. With none open it would wait for the next visit.
    setTimeout(() => SpecialtiesStack.nestingDegree() && editorState.setSavingStatus(status), 0)
    return status
  } catch (error) {
    logEditFailure('Failed to save new specialties.', {error})
    if (!account.isCurrent()) return
    // The server may have saved it all the same.
    getDefaultStore().set(unansweredIdsAtom, ids => [...ids, ...sentIds])
    expireTree()
  } finally {
    if (account.isCurrent()) editorState.setIsSaving(false)
  }
}
