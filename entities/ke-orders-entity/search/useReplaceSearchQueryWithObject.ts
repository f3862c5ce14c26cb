import {useCallback} from 'react'
import type {SearchQueryItem} from '../query/SearchQueryItem'

/** What a tap on an entity hint does: its query takes the place of the typed one. */
export const useReplaceSearchQueryWithObject = (
  setQuery: (items: SearchQueryItem[]) => void,
  onHintTapped?: (hintIndex?: number) => void,
) =>
  useCallback(
    (items?: SearchQueryItem[] | null, hintIndex?: number) => {
      if (!items) return
      setQuery(items)
      onHintTapped?.(hintIndex)
    },
    [setQuery, onHintTapped],
  )
