import {useNavigationState} from '@react-navigation/native'
import {useRkeRoute} from '@vandro/rke-navigation'
import {useEffect, useLayoutEffect, useMemo, useRef, useState} from 'react'
import {editorState, findNodeByIds, SpecialtyListDataType, ValidationStatus} from '~/entities/specialties'
import {getActiveSearchQuery, SearchQueries, SpecialtiesStack} from '../editor/listStack'
import {dropExpiredTree} from '../editor/loading'
import {isSaved} from '../editor/save'
import {resetSearchSuggestions} from '../editor/searching'
import type {SpecialityEditor} from '../editor/useSpecialityEditor'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'

function trackSpecialtyToStack(id: string, isProject: boolean, query?: string) {
  if (isProject) SpecialtiesEditorAnalytics.EditModeExpandVertical(id)
  else SpecialtiesEditorAnalytics.EditModeExpandService(Number(id), SpecialtiesStack.nestingDegree(), query)
  SpecialtiesStack.add(id)
}

function removeSpecialtyFromStack(id: string, isProject: boolean) {
  if (isProject) SpecialtiesEditorAnalytics.EditModeCollapseVertical(id)
  else SpecialtiesEditorAnalytics.EditModeCollapseService(Number(id), SpecialtiesStack.nestingDegree())
  SearchQueries.clear(id)
  if (!SpecialtiesStack.pop().nestingDegree())
    editorState.setSavingStatus(ValidationStatus.VALIDAION_STATUS_UNKNOWN)
}

/** By its place in the stack, because a list loses the focus to its own price sheet. */
function useIsTopList() {
  const {key, name} = useRkeRoute()
  return useNavigationState(({routes}) => routes.findLast(route => route.name === name)?.key === key)
}

/**
 * Makes the screen one of the editor's open lists, and finds what it shows. The lists beneath the top one stay mounted
 * on the same state, so only the top one loads, recalculates and reacts to a save.
 */
export function useSpecialtyList(editor: SpecialityEditor, dataId: string, dataType: SpecialtyListDataType) {
  const {projects, selectedItems, unselectedItems, savingStatus, setSavingStatus} = editor
  const {getRootSpecialties, getRootSpecialty, recalculateAutoselectedItems} = editor
  const isProject = dataType === SpecialtyListDataType.PROJECT
  const isTop = useIsTopList()

  const mainProject = isProject ? projects.find(({id}) => id === dataId) : undefined
  const mainSpecialty = useMemo(
    () => (isProject ? undefined : findNodeByIds(projects, [dataId])[0]),
    [isProject, projects, dataId],
  )
  const isTopLevel = projects.some(({specialties}) => specialties.some(({id}) => id === dataId))
  const needsTree = projects.length === 0
  const needsSubtree = !isProject && (!mainSpecialty || (isTopLevel && !mainSpecialty.children))

  // Read at the first drawing: by the first effect the search bar beneath has lost its focus, and with it its query.
  const [openingQuery] = useState(getActiveSearchQuery)
  // Before the load, which names the open lists.
  useLayoutEffect(() => {
    dropExpiredTree()
    trackSpecialtyToStack(dataId, isProject, openingQuery)
    resetSearchSuggestions(dataId)
    return () => removeSpecialtyFromStack(dataId, isProject)
  }, [dataId, isProject, openingQuery])

  // An answer may lack what was asked for, as with an old link. It is asked for again only after a save.
  const [savesCount, setSavesCount] = useState(0)
  const savesWhenAsked = useRef<{tree?: number; subtree?: number}>({})
  useEffect(() => {
    // The first drawing may have seen a tree that has been dropped since.
    const missing = needsTree || !editorState.read().projects.length ? 'tree' : needsSubtree && 'subtree'
    if (!isTop || !missing || savesWhenAsked.current[missing] === savesCount) return
    savesWhenAsked.current[missing] = savesCount
    void (missing === 'tree' ? getRootSpecialties() : getRootSpecialty(dataId))
  }, [isTop, needsTree, needsSubtree, savesCount, dataId, getRootSpecialties, getRootSpecialty])

  useEffect(() => {
    if (!isTop || !isSaved(savingStatus)) return
    setSavingStatus(ValidationStatus.VALIDAION_STATUS_UNKNOWN)
    setSavesCount(count => count + 1)
  }, [isTop, savingStatus, setSavingStatus])

  // biome-ignore lint/correctness/useExhaustiveDependencies: the recalculation reads the three lists from their atoms.
  useEffect(() => {
    if (isTop) recalculateAutoselectedItems()
  }, [isTop, projects, selectedItems, unselectedItems, recalculateAutoselectedItems])

  return {mainProject, mainSpecialty, isWaiting: editor.isSpecialtiesLoading && (needsTree || needsSubtree)}
}
