/*
 * Asks a source for suggestions about a text and keeps the last accepted list and a loading flag
 * in state. A call passes the optional pause, opens an attempt, and touches the state after an
 * answer while that attempt is still the newest. A failure leaves the earlier list on show.
 */
import {useDebouncedCallback, usePersistCallback} from '@vandro/hooks'
import {createAttempts} from '@vandro/ke-common/account/accountState'
import {useState} from 'react'

type Answer<Item> = readonly Item[] | PromiseLike<readonly Item[]>

export interface SuggestionsFetcherOptions<Item> {
  onSuggestionsRequested: (text: string) => Answer<Item>
  /** Milliseconds without typing before the source is asked. */
  debounceTime?: number
  onError?: (error: unknown) => void
  defaultSuggestions?: readonly Item[]
}

export function useSuggestionsFetcher<Item>({
  onSuggestionsRequested,
  debounceTime = 0,
  onError,
  defaultSuggestions = [],
}: SuggestionsFetcherOptions<Item>) {
  const [suggestions, setSuggestions] = useState(defaultSuggestions)
  const [isLoading, setIsLoading] = useState(false)
  const [requests] = useState(createAttempts)

  // Only the newest request counts: a slow answer for "мо" must not replace the list for "мос", nor report its failure.
  const request = usePersistCallback(async (text: string) => {
    const attempt = requests.begin()
    try {
      const answer = onSuggestionsRequested(text)
      // An array is set in the same call, without raising the flag. The `finally` still lowers it,
      // since an older pending request, no longer current, will not.
      if ('then' in answer) setIsLoading(true)
      const list = 'then' in answer ? await answer : answer
      if (attempt.isCurrent()) setSuggestions(list)
    } catch (error) {
      if (attempt.isCurrent()) onError?.(error)
    } finally {
      if (attempt.isCurrent()) setIsLoading(false)
    }
  })
  const requestAfterPause = useDebouncedCallback(request, debounceTime, [debounceTime])

  const onFetchSuggestions: (text: string) => void = debounceTime > 0 ? requestAfterPause : request
  return {isLoading, suggestions, onFetchSuggestions}
}
