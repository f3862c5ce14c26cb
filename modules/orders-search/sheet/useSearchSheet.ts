import {usePersistCallback, useResetValueOnDefaultChange} from '@vandro/hooks'
import {useCallback, useMemo, useRef, useState} from 'react'
import {
  type BoardType,
  convertSearchQueryItemsToQuery,
  EMPTY_SEARCH_QUERY,
  type FulltextQuerySource,
  type FulltextSuggest,
  getRowIndexInAnswer,
  groupSuggests,
  mergeSearchTextWithEntities,
  removeFromSearchHistory,
  type SearchQueryItem,
  searchEvents,
  useReplaceSearchQueryWithObject,
  useSearchSuggestions,
  useSubmit,
} from '~/entities/ke-orders-entity'

export interface FulltextSearchModalProps {
  isVisible: boolean
  initialSearchQuery?: SearchQueryItem[]
  boardType?: BoardType
  onSubmit(query: SearchQueryItem[], source: FulltextQuerySource): void
  /** After a submit, and when the specialist has closed the sheet. */
  onClose(): void
}

const NO_QUERY: SearchQueryItem[] = []

/** The edited copy of the query, what the server suggests for it, and all that the specialist can do with both. */
export function useSearchSheet({
  isVisible,
  initialSearchQuery = NO_QUERY,
  boardType,
  onSubmit,
  onClose,
}: FulltextSearchModalProps) {
  const [query, setQuery] = useState(initialSearchQuery)
  useResetValueOnDefaultChange(setQuery, initialSearchQuery)

  const lastTappedHintIndex = useRef<number>(undefined)
  const rememberHint = useCallback((hintIndex?: number) => {
    if (hintIndex) lastTappedHintIndex.current = hintIndex
  }, [])
  const pickEntity = useReplaceSearchQueryWithObject(setQuery, rememberHint)

  const {
    suggests: answer,
    removeSuggestById,
    snippetsCount,
    isLoadingCount,
    cancelPendingRequests,
  } = useSearchSuggestions({
    searchQuery: query,
    lastTappedHintIndex,
    boardType,
    enabled: isVisible,
  })
  const {submitWithItem, submitWithQuery} = useSubmit({
    onSubmit,
    onClose,
    boardType,
    suggestsResponse: answer,
    snippetsCount,
  })

  // The sheet's portal hands new props on a drawing late: a key pressed at once must still submit the last letter.
  const submit = usePersistCallback(submitWithQuery({searchQuery: query}))

  // biome-ignore lint/correctness/useExhaustiveDependencies: old rows keep their headings until the new rows come.
  const groups = useMemo(() => groupSuggests(answer?.suggests, query), [answer])

  const removeRow = useCallback(
    (row: FulltextSuggest) => {
      removeFromSearchHistory(row.id)
      removeSuggestById(row.id)
      searchEvents(boardType).historyRowRemoved(getRowIndexInAnswer(row, answer))
    },
    [answer, boardType, removeSuggestById],
  )

  return {
    text: convertSearchQueryItemsToQuery(query),
    entities: answer?.entities ?? [],
    groups,
    snippetsCount,
    isLoadingCount,
    cancelPendingRequests,
    pickEntity,
    removeRow,
    submitWithItem,
    submit,
    type: (text: string) => setQuery(items => mergeSearchTextWithEntities(items, text)),
    clear() {
      searchEvents(boardType).cleared({query, count: snippetsCount})
      setQuery(EMPTY_SEARCH_QUERY)
    },
    abandon() {
      setQuery(initialSearchQuery)
      searchEvents(boardType).abandoned({query, count: snippetsCount})
      onClose()
    },
  }
}
