/*
 * Loads suggestions and an order count while a query is typed. Showing the sheet creates an
 * `Opening`, and each change of the query starts a pause, after which both requests go out
 * together. The opening numbers the requests, so an answer that comes after a newer one, or after
 * the sheet was closed, is dropped.
 */
import {usePersistCallback} from '@vandro/hooks'
import {type RefObject, useCallback, useEffect, useRef, useState} from 'react'
import type {BoardType} from '../analytics/sources'
import type {FulltextSuggestResponse} from '../query/FulltextSuggest'
import type {SearchQueryItem} from '../query/SearchQueryItem'
import {createOpening, type Opening} from './createOpening'
import {searchEvents} from './searchEvents'
import {logSearchFailure, requestCount, requestSuggests} from './searchRequests'

const TYPING_PAUSE_MS = 300

interface Options {
  searchQuery: SearchQueryItem[]
  /** The position of the entity hint that was tapped last. The next suggestions report it and empty it. */
  lastTappedHintIndex: RefObject<number | undefined>
  boardType?: BoardType
  /** Whether the sheet is shown. */
  enabled?: boolean
}

/** Suggestions and the number of orders for a query that is being typed. Both stay until newer ones come. */
export function useSearchSuggestions({searchQuery, lastTappedHintIndex, boardType, enabled = true}: Options) {
  const [suggests, setSuggests] = useState<FulltextSuggestResponse | null>(null)
  const [snippetsCount, setSnippetsCount] = useState<number>()
  const [isLoadingCount, setLoadingCount] = useState(false)
  const currentOpening = useRef<Opening>(undefined)
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Stops only a request that still waits for its pause. One already sent goes on, and its answer
  // may still be shown.
  const cancelPendingRequests = useCallback(() => clearTimeout(pause.current), [])

  async function loadCount(opening: Opening, query: SearchQueryItem[], hintIndex: number) {
    const request = opening.askCount()
    setLoadingCount(true)
    try {
      const count = await requestCount(query)
      // If request 2 is answered before request 1, the answer to 1 stops here. If 1 comes first,
      // it is shown until 2 replaces it.
      if (!request.accept()) return
      setSnippetsCount(count)
      searchEvents(boardType).counted({query, hintIndex, count})
    } finally {
      // Runs after a failure too. An earlier request must not clear the flag while a later one is
      // still on its way.
      if (request.isLast()) setLoadingCount(false)
    }
  }

  async function loadSuggests(opening: Opening, query: SearchQueryItem[], hintIndex: number, count?: number) {
    const request = opening.askSuggests()
    const answer = await requestSuggests(query)
    if (!request.accept()) return
    setSuggests(answer)
    const events = searchEvents(boardType)
    // Sent once for each opening, with the first suggestions that are accepted.
    if (!opening.isReported) events.opened(query, answer ?? {})
    opening.isReported = true
    lastTappedHintIndex.current = undefined
    events.suggested({query, hintIndex, count}, answer ?? {})
  }

  const askAfterPause = usePersistCallback((opening: Opening, query: SearchQueryItem[]) =>
    setTimeout(() => {
      // Read once for both requests, because `loadSuggests` empties the ref and may do so before
      // the count arrives.
      const hintIndex = lastTappedHintIndex.current ?? 0
      loadCount(opening, query, hintIndex).catch(
        logSearchFailure('Ошибка запроса каунта сниппетов полнотекста'),
      )
      loadSuggests(opening, query, hintIndex, snippetsCount).catch(
        logSearchFailure('Ошибка запроса саджестов полнотекста'),
      )
    }, TYPING_PAUSE_MS),
  )

  // Must stand above the effect that asks: effects run in order, and that one needs the new
  // opening in `currentOpening`.
  useEffect(() => {
    if (!enabled) return
    const opening = createOpening()
    currentOpening.current = opening
    return () => {
      opening.close()
      lastTappedHintIndex.current = undefined
      setLoadingCount(false)
    }
  }, [enabled, lastTappedHintIndex])

  // Each new query clears the timer of the one before, so two changes 100 ms apart send requests
  // only for the second.
  useEffect(() => {
    if (!enabled || !currentOpening.current) return
    pause.current = askAfterPause(currentOpening.current, searchQuery)
    return cancelPendingRequests
  }, [enabled, searchQuery, askAfterPause, cancelPendingRequests])

  const removeSuggestById = useCallback(
    (id: string) =>
      setSuggests(answer =>
        answer?.suggests ? {...answer, suggests: answer.suggests.filter(row => row?.id !== id)} : answer,
      ),
    [],
  )

  return {suggests, removeSuggestById, snippetsCount, isLoadingCount, cancelPendingRequests}
}
