/*
 * Builds candidates of four kinds, each a name to match paired with a finished row, lets findTyped
 * pick those that fit the text, and returns the rows grouped by kind.
 */
import type {KeSearchQueryItem, KeSuggest} from '@vandro/network/schema.generated'
import uniq from 'lodash/uniq'
import {SPECIALTIES} from '../board/orders/specialties'
import {findTyped} from '../board/searchWords'
import {typedText} from '../board/splitQuery'
import {SERVICES} from '../specialties/services'
import {type PastSearch, textOf} from './createSearchHistory'

const POPULAR = [
  'математика ЕГЭ',
  'ремонт ванной',
  'уборка после ремонта',
  'маникюр на дому',
  'собрать шкаф',
  'разговорный английский',
  'повесить люстру',
  'свадебный макияж',
]

/** Things that the work is done on. */
const OBJECTS = [
  'диван',
  'кухня',
  'люстра',
  'ноутбук',
  'окна',
  'пианино',
  'плитка',
  'смеситель',
  'торт',
  'шкаф',
]

const ROWS_OF_A_KIND = 4

/** The rows under the search field, for what has been typed so far. */
export function suggestRows(text: string, history: PastSearch[], orderTitles: string[]): KeSuggest[] {
  // The id is made of kind and phrase, so it stays the same from one request to the next.
  const phrases = (type: string, texts: string[], wordsOf: Record<string, string | undefined> = {}) =>
    texts.map(phrase => ({
      name: phrase,
      words: wordsOf[phrase],
      row: toRow(`${type}-${phrase}`, type, [typedText(phrase)], text),
    }))
  // Maps the name of a specialty to its services, which serve as further words to find it by.
  // Order titles have none.
  const specialties = Object.fromEntries(SPECIALTIES.map(({id, name}) => [name, SERVICES[id]]))

  const found = findTyped(
    [
      ...history.map(past => ({name: textOf(past.items), words: undefined, row: historyRow(past, text)})),
      ...phrases('POPULAR', POPULAR),
      ...phrases('SUGGEST', uniq([...Object.keys(specialties), ...orderTitles]), specialties),
      ...phrases('OBJECT', OBJECTS),
    ],
    text,
  ).map(({row}) => row)
  // The limit holds for each kind, so a long history can't push out the others, and there are at
  // most 16 rows.
  return ['HISTORY', 'POPULAR', 'SUGGEST', 'OBJECT'].flatMap(kind =>
    found.filter(({type}) => type === kind).slice(0, ROWS_OF_A_KIND),
  )
}

export const historyRow = ({id, items}: PastSearch, typed = '') => toRow(id, 'HISTORY', items, typed)

const toRow = (id: string, type: string, items: KeSearchQueryItem[], typed: string): KeSuggest => ({
  id,
  type,
  text: textOf(items),
  highlight: highlight(textOf(items), typed.trim()),
  inputToReplace: items,
})

/** What has been typed stands out. */
function highlight(text: string, typed: string) {
  // Typing "ванн" for "ремонт ванной" gives start 7 and end 11: "ремонт " plain, "ванн" bold, "ой"
  // plain. Case is ignored in the comparison but kept in the output. Text that lacks the typed
  // phrase as a whole comes back as one plain part.
  const start = typed ? text.toLowerCase().indexOf(typed.toLowerCase()) : -1
  if (start < 0) return [part(text, '400')]
  const end = start + typed.length
  return [
    part(text.slice(0, start), '400'),
    part(text.slice(start, end), '600'),
    part(text.slice(end), '400'),
  ].filter(({text: words}) => words)
}

const part = (text: string, fontWeight: string) => ({type: 'TEXT', text, style: {fontWeight}})
