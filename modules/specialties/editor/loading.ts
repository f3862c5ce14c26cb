import {accountAtom, createAttempts} from '@vandro/ke-common/account/accountState'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import {getDefaultStore} from 'jotai'
import {editorState, SpecialtiesBlockCode, SpecialtiesService} from '~/entities/specialties'
import {logEditFailure, logViewFailure} from '../logging'
import {addSavedSelection, hasPendingChanges, selectAsSaved} from './choice'
import {SpecialtiesStack} from './listStack'

const TREE_LIFETIME_MS = 5 * 60_000

const overviewLoads = createAttempts()
const treeLoads = createAttempts()
const spinners = createAttempts()

const treeExpiresAtAtom = accountAtom(0)

/** For when the services may change on the server without the editor seeing it. */
export const expireTree = () => getDefaultStore().set(treeExpiresAtAtom, 0)

export const isTreeExpired = () => Date.now() >= getDefaultStore().get(treeExpiresAtAtom)

/** Called before the editor's first list opens, which then shows what was changed on the site or on another phone. */
export function dropExpiredTree() {
  const isInUse = SpecialtiesStack.nestingDegree() > 0 || hasPendingChanges(editorState.read())
  if (!isInUse && isTreeExpired()) editorState.setProjects([])
}

/** What it gives ends the spinner, unless that turns for a later load by then. */
function startSpinner() {
  const load = spinners.begin()
  editorState.setIsSpecialtiesLoading(true)
  return () => load.isCurrent() && editorState.setIsSpecialtiesLoading(false)
}

/** Whether the last `loadSpecialties` has failed. The server may then have specialties though the state has none. */
export const hasViewLoadFailedAtom = accountAtom(false)

/** The specialist's own specialties, for the view screen. */
export async function loadSpecialties(silent = false) {
  const load = overviewLoads.begin()
  if (!silent) editorState.seIsLoadingSpecialtiesViewList(true)
  try {
    const {details, disableNativeEditor, notifications} =
      await SpecialtiesService.fetchSpecialtiesOverview(true)
    if (!load.isCurrent()) return
    const block = details.find(({code}) => code === SpecialtiesBlockCode.SPECIALTIES)
    if (!block) throw new Error('The overview has no block of specialties')
    editorState.setSpecialtiesView(block.details)
    editorState.setInfo({title: block.title, navigateToAddUrl: block.navigateToAddUrl, disableNativeEditor})
    editorState.setNotifications(notifications ?? [])
    getDefaultStore().set(hasViewLoadFailedAtom, false)
  } catch (error) {
    logViewFailure('Failed to fetch getSpecialtiesOverview.', {error})
    if (load.isCurrent()) getDefaultStore().set(hasViewLoadFailedAtom, true)
  } finally {
    if (load.isCurrent()) editorState.seIsLoadingSpecialtiesViewList(false)
  }
}

/** Whoever has left the editor needs its services no more. */
async function offerReload(error: unknown, reload: () => Promise<unknown>) {
  const {dispatch} = await getAppStore()
  if (SpecialtiesStack.nestingDegree()) dispatch(showReloadAlert(error, () => void reload()))
}

/**
 * Replaces the tree and the choice, with the subtrees of the open lists, unless that isn't wanted by then. Tells whether
 * it has.
 */
export async function getRootSpecialties(silent = false, isWanted = () => true) {
  const load = treeLoads.begin()
  const endSpinner = silent ? undefined : startSpinner()
  try {
    const request = () =>
      SpecialtiesService.fetchRootSpecialties({
        required_specialties_ids: SpecialtiesStack.stack.filter(Number),
      })
    const {projects, notifications} = await (silent ? request() : loadPatiently(request))
    if (!load.isCurrent() || !isWanted()) return false
    editorState.setProjects(projects)
    editorState.setNotifications(notifications ?? [])
    selectAsSaved(projects)
    getDefaultStore().set(treeExpiresAtAtom, Date.now() + TREE_LIFETIME_MS)
    return true
  } catch (error) {
    logEditFailure('Failed to fetch root specialties.', {error})
    if (!silent && load.isCurrent()) void offerReload(error, () => getRootSpecialties())
    return false
  } finally {
    endSpinner?.()
  }
}

/** Loads the whole subtree of the top-level specialty that holds this id. */
export async function getRootSpecialty(specialtyId: string) {
  const tree = treeLoads.join()
  const endSpinner = startSpinner()
  try {
    const specialty = await loadPatiently(() =>
      SpecialtiesService.fetchRootSpecialty({specialty_id: specialtyId}),
    )
    // An answer from before a save would bring the old prices and the old choice back.
    if (!tree.isCurrent()) return
    editorState.updateSpeciltyChildren(specialty.id, specialty.children ?? [])
    addSavedSelection(specialty)
  } catch (error) {
    logEditFailure('Failed to fetch root specialty.', {error, specialtyId})
    if (tree.isCurrent()) void offerReload(error, () => getRootSpecialty(specialtyId))
  } finally {
    endSpinner()
  }
}
