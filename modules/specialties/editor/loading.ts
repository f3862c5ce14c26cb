import {createLoadCounter, watchAccount} from '@vandro/ke-common/account/accountState'
import {editorState, SpecialtiesBlockCode, SpecialtiesService} from '~/entities/specialties'
import {logEditFailure, logViewFailure} from '../logging'
import {addSavedSelection, selectAsSaved} from './choice'
import {SpecialtiesStack} from './openLists'

const overviewLoads = createLoadCounter()
const treeLoads = createLoadCounter()

/** The specialist's own specialties, for the view screen. */
export async function loadSpecialties(silent = false) {
  const isNewest = overviewLoads.begin()
  if (!silent) editorState.seIsLoadingSpecialtiesViewList(true)
  try {
    const {details, disableNativeEditor, notifications} =
      await SpecialtiesService.fetchSpecialtiesOverview(true)
    if (!isNewest()) return
    const block = details.find(({code}) => code === SpecialtiesBlockCode.SPECIALTIES)
    if (!block) throw new Error('The overview has no block of specialties')
    editorState.setSpecialtiesView(block.details)
    editorState.setInfo({title: block.title, navigateToAddUrl: block.navigateToAddUrl, disableNativeEditor})
    editorState.setNotifications(notifications ?? [])
  } catch (error) {
    logViewFailure('Failed to fetch getSpecialtiesOverview.', {error})
  } finally {
    if (isNewest()) editorState.seIsLoadingSpecialtiesViewList(false)
  }
}

/** Replaces the tree and the choice, with the subtrees of the open lists. Tells whether it has. */
export async function getRootSpecialties(silent = false) {
  const isSameAccount = watchAccount()
  const isNewest = treeLoads.begin()
  if (!silent) editorState.setIsSpecialtiesLoading(true)
  try {
    const {projects, notifications} = await SpecialtiesService.fetchRootSpecialties({
      required_specialties_ids: SpecialtiesStack.stack.filter(Number),
    })
    if (!isNewest()) return false
    editorState.setProjects(projects)
    editorState.setNotifications(notifications ?? [])
    selectAsSaved(projects)
    return true
  } catch (error) {
    logEditFailure('Failed to fetch root specialties.', {error})
    return false
  } finally {
    if (!silent && isSameAccount()) editorState.setIsSpecialtiesLoading(false)
  }
}

/** Loads the whole subtree of the top-level specialty that holds this id. */
export async function getRootSpecialty(specialtyId: string) {
  const isSameAccount = watchAccount()
  editorState.setIsSpecialtiesLoading(true)
  try {
    const specialty = await SpecialtiesService.fetchRootSpecialty({specialty_id: specialtyId})
    if (!isSameAccount()) return
    editorState.updateSpeciltyChildren(specialty.id, specialty.children ?? [])
    addSavedSelection(specialty)
  } catch (error) {
    logEditFailure('Failed to fetch root specialty.', {error, specialtyId})
  } finally {
    if (isSameAccount()) editorState.setIsSpecialtiesLoading(false)
  }
}
