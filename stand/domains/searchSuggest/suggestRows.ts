import type {KeSearchQueryItem, KeSuggest} from '@vandro/network/schema.generated'
import {SPECIALTIES} from '../board/orders/specialties'
import {createTypingSearch} from '../board/searchWords'
import {typedText} from '../board/splitQuery'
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
  const hasWords = createTypingSearch(text)
  const phrases = (type: string, texts: string[]) =>
    texts.map(phrase => toRow(`${type}-${phrase}`, type, [typedText(phrase)], text))

  return [
    history.map(past => historyRow(past, text)),
    phrases('POPULAR', POPULAR),
    phrases('SUGGEST', [...new Set([...SPECIALTIES.map(({name}) => name), ...orderTitles])]),
    phrases('OBJECT', OBJECTS),
  ].flatMap(rows => rows.filter(row => hasWords(row.text)).slice(0, ROWS_OF_A_KIND))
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
