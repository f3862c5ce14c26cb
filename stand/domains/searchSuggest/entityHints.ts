/*
 * Gathers candidates from the typed words or, when nothing is typed, from the services of past
 * searches, then fills up with general ones.
 */
import type {KeSearchQueryItem, KeSuggestEntity} from '@vandro/network/schema.generated'
import uniqBy from 'lodash/uniqBy'
import {SEARCH_ENTITIES} from '../board/searchEntities'
import {createTypingSearch} from '../board/searchWords'
import {typedText} from '../board/splitQuery'
import type {PastSearch} from './createSearchHistory'

const HINTS = 3

/** What fits any search, one of each kind. */
const ALWAYS = ['В выходные', 'Сокол', 'Дистанционно', 'Репетитор по английскому языку'].flatMap(title =>
  SEARCH_ENTITIES.filter(entity => entity.title === title),
)

/** Three things that the search could mean or be narrowed by. */
export function entityHints(query: KeSearchQueryItem[], history: PastSearch[]): KeSuggestEntity[] {
  const chosen = query.filter(({type}) => type !== 'TEXT')
  const typed = query.filter(({type, title}) => type === 'TEXT' && title.trim())
  // One choice of a kind closes that kind, and a service from the history counts as a service.
  const isOpen = ({type}: {type: string}) => !chosen.some(item => kindOf(item) === kindOf({type}))

  const hasWords = createTypingSearch(typed.map(({title}) => title).join(' '))
  const meant = typed.length ? SEARCH_ENTITIES.filter(({title}) => hasWords(title)) : servicesOf(history)

  // An entity that the typed words match takes their place, so only the chosen items go before it.
  // A general hint narrows the search and keeps the typed words as well.
  const hints = [
    ...meant.filter(isOpen).map(entity => toHint(entity, chosen)),
    ...ALWAYS.filter(isOpen).map(entity => toHint(entity, [...chosen, ...typed])),
  ]
  // The first of equal titles stays, so the candidates from words or history win; cutting comes
  // last so that duplicates take no place.
  return uniqBy(hints, 'title').slice(0, HINTS)
}

const kindOf = ({type}: {type: string}) => type.replace('_HISTORY', '')

const servicesOf = (history: PastSearch[]) =>
  history
    .flatMap(({items}) => items.filter(({type}) => type.startsWith('PSERVICE')))
    .map(item => ({...item, type: 'PSERVICE_HISTORY'}))

const toHint = ({id, title, type}: KeSearchQueryItem, before: KeSearchQueryItem[]): KeSuggestEntity => ({
  id,
  title,
  type,
  inputToReplace: [...before.flatMap(item => [item, typedText(' ')]), {id, title, type}],
})
