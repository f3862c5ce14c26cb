import {usePersistCallback} from '@vandro/hooks'
import {useEffect, useState} from 'react'

/**
 * Asks once `query` has stood still for the delay, and takes only the answer to the newest one. An empty query asks
 * nothing and has no suggestions. `ask` never fails; where it gives nothing, the suggestions stay.
 */
export function useSuggestions<Item>(query: string, delayMs: number, ask: () => Promise<Item[] | undefined>) {
  const [suggestions, setSuggestions] = useState<Item[]>()
  const [isLoading, setIsLoading] = useState(false)
  const askLatest = usePersistCallback(ask)

  useEffect(() => {
    if (!query) return setSuggestions(undefined)
    let isNewest = true
    const timer = setTimeout(async () => {
      setIsLoading(true)
      const answer = await askLatest()
      if (!isNewest) return
      if (answer) setSuggestions(answer)
      setIsLoading(false)
    }, delayMs)
    return () => {
      isNewest = false
      clearTimeout(timer)
      setIsLoading(false)
    }
  }, [query, delayMs, askLatest])

  return {suggestions, isLoading}
}
