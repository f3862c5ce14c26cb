import {usePersistCallback} from '@vandro/hooks'
import {useEffect, useReducer, useState} from 'react'

/**
 * Asks once `query` has stood still for the delay, and takes only the answer to the newest one. An empty query asks
 * nothing and has no suggestions. `ask` never fails; where it gives nothing, the suggestions stay, and `reload` asks
 * again.
 */
export function useSuggestions<Item>(query: string, delayMs: number, ask: () => Promise<Item[] | undefined>) {
  const [suggestions, setSuggestions] = useState<Item[]>()
  const [isLoading, setIsLoading] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const [loadNumber, reload] = useReducer((number: number) => number + 1, 0)
  const askLatest = usePersistCallback(ask)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new number asks for a new load.
  useEffect(() => {
    if (!query) {
      setSuggestions(undefined)
      setHasFailed(false)
      return
    }
    let isNewest = true
    const timer = setTimeout(async () => {
      setIsLoading(true)
      const answer = await askLatest()
      if (!isNewest) return
      if (answer) setSuggestions(answer)
      setHasFailed(!answer)
      setIsLoading(false)
    }, delayMs)
    return () => {
      isNewest = false
      clearTimeout(timer)
      setIsLoading(false)
    }
  }, [query, delayMs, askLatest, loadNumber])

  return {suggestions, isLoading, reload: hasFailed ? reload : undefined}
}
