/*
 * Keeps past searches in memory, one list for each account id, and replaces a list as a whole on
 * every change.
 */
import type {KeSearchQueryItem} from '@vandro/network/schema.generated'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {typedText} from '../board/splitQuery'

export interface PastSearch {
  id: string
  items: KeSearchQueryItem[]
}

/**
 * Joined without a separator, so items must carry their own spaces, as " ЕГЭ" does.
 */
export const textOf = (items: KeSearchQueryItem[]) => items.map(({title}) => title).join('')

/** What each specialist searched for, the latest first. */
export function createSearchHistory() {
  // One counter serves all accounts, so no two searches share an id.
  let lastId = 0
  const toSearch = (items: KeSearchQueryItem[]): PastSearch => ({id: `history-${++lastId}`, items})

  const searches = new Map([
    [
      SAMPLE_ACCOUNTS.marina.id,
      [
        toSearch([{id: '101', title: 'Репетитор по математике', type: 'PSERVICE'}, typedText(' ЕГЭ')]),
        toSearch([typedText('физика')]),
      ],
    ],
    [SAMPLE_ACCOUNTS.andrey.id, [toSearch([typedText('смеситель')])]],
  ])
  const of = (accountId: string): PastSearch[] => searches.get(accountId) ?? []

  return {
    of,

    /** The same search again moves to the top. */
    add(accountId: string, items: KeSearchQueryItem[]): PastSearch {
      const added = toSearch(items)
      // Compared by text alone, whatever the items are. The repeated search gets a new id, and the
      // old one is gone.
      const others = of(accountId).filter(past => textOf(past.items) !== textOf(items))
      searches.set(accountId, [added, ...others])
      return added
    },

    remove(accountId: string, id: string): boolean {
      const left = of(accountId).filter(past => past.id !== id)
      // Must be worked out before the shorter list is stored, since of reads the same map.
      const isKnown = left.length < of(accountId).length
      searches.set(accountId, left)
      return isKnown
    },
  }
}
