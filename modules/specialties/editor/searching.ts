/*
 * Fetches search suggestions for the view screen and for the editor's lists, and puts them into
 * the editor state. Each search begins an attempt, and its answer is stored only while that
 * attempt is current, so a slow answer can't replace a later one. The search in a list also waits
 * for a pause in typing, and notes its query once the answer has come, for the analytics events to
 * read.
 */
import {type Attempt, createAttempts} from '@vandro/ke-common/account/accountState'
import {editorState, SpecialtiesService, type SpecialtySuggest} from '~/entities/specialties'
import {logEditFailure, logViewFailure} from '../logging'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'
import {getActiveSearchQuery, SearchQueries} from './listStack'

const TYPING_PAUSE_MS = 500

const viewSearches = createAttempts()
const listSearches = createAttempts()

/** One for all lists. It is kept after it has fired, so only the first letter of a search goes out at once. */
let searchTimer: ReturnType<typeof setTimeout> | undefined

/** The search of the view screen. */
export async function loadSuggests(searchQuery: string) {
  const attempt = viewSearches.begin()
  editorState.setIsSuggestsLoading(true)
  try {
    const suggests = await SpecialtiesService.fetchSpecialtiesSuggests({searchQuery})
    if (attempt.isCurrent()) editorState.setSuggests(suggests)
  } catch (error) {
    logViewFailure('Failed to fetch getSpecialtiesSuggests.', {error})
    // Those of another search would seem to be all that there is.
    if (attempt.isCurrent()) editorState.setSuggests(undefined)
  } finally {
    // An overtaken search leaves the spinner to the later one, which is still loading.
    if (attempt.isCurrent()) editorState.setIsSuggestsLoading(false)
  }
}

const setSuggestions = (screenId: string, suggestions: SpecialtySuggest[], isLoading = false) =>
  editorState.setSpecialtyInfoMap(lists => ({...lists, [screenId]: {suggestions, isLoading}}))

/**
 * This also ends the loading state, as `isLoading` falls back to false.
 */
export const resetSearchSuggestions = (screenId: string) => setSuggestions(screenId, [])

/** The search inside one list of the editor. */
export function search(screenId: string, searchQuery: string) {
  // Begun for an empty query too, so that an answer still on its way can't refill the cleared
  // list.
  const attempt = listSearches.begin()
  // With "a" typed first and "ab" 200 ms later, "a" is asked for at once and "ab" at 700 ms,
  // unless another letter restarts the pause. Emptying the field unsets the timer, so the next
  // letter goes out at once again.
  const isTyping = searchTimer !== undefined
  clearTimeout(searchTimer)
  searchTimer = undefined

  if (searchQuery) {
    const ask = () => attempt.isCurrent() && askForSuggestions(screenId, searchQuery, attempt)
    searchTimer = setTimeout(ask, isTyping ? TYPING_PAUSE_MS : 0)
  } else {
    resetSearchSuggestions(screenId)
    SearchQueries.clear(screenId)
  }
}

async function askForSuggestions(screenId: string, searchQuery: string, attempt: Attempt) {
  // The previous suggestions stay in place while the new ones load.
  setSuggestions(screenId, editorState.read().specialtyInfoMap[screenId]?.suggestions ?? [], true)
  try {
    const suggestions = await SpecialtiesService.fetchSpecialtiesSuggests({searchQuery})
    SpecialtiesEditorAnalytics.EditModeSearchStart(searchQuery, suggestions.length)
    if (!attempt.isCurrent()) return
    // Set together with the suggestions, so until then the active query is still the one answered
    // before.
    SearchQueries.set(screenId, searchQuery)
    setSuggestions(screenId, suggestions)
  } catch (error) {
    logEditFailure('Failed to fetch search results.', {error, query: searchQuery})
    if (attempt.isCurrent()) resetSearchSuggestions(screenId)
  }
}

/** The list in which a suggestion stands. */
export const getIdToNavigateBySearchSuggest = ({id, is_specialty, parent_id}: SpecialtySuggest) =>
  is_specialty ? id : parent_id

export const trackSuggestionClick = ({id}: SpecialtySuggest, index: number, suggestsCount: number) =>
  SpecialtiesEditorAnalytics.EditModeSuggestClick(
    Number(id),
    getActiveSearchQuery() ?? '',
    suggestsCount,
    index,
  )
