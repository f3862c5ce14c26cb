import sortBy from 'lodash/sortBy'
import {SERVICES} from '../specialties/services'
import type {Order} from './order'
import {badgesOf} from './orders/marks'

const WITHOUT_MEANING = new Set(
  'и в на по с со к у за от до для не нужен нужна нужно нужны ищу найти хочу сделать выучить помочь'.split(
    ' ',
  ),
)

/** Different words for the same work. */
const SYNONYMS: [RegExp, string][] = [
  [/^((по)?чин[ик]|(от)?ремонт|замен|поменя)/, 'ремонт'],
  [/^у(бра|бор)[тк]/, 'уборка'],
  [/^(постави|установ|устанав)/, 'установка'],
]

const wordsOf = (text: string) =>
  (
    text
      .toLowerCase()
      .replaceAll('ё', 'е')
      .match(/[\p{L}\d]+/gu) ?? []
  ).map(word => SYNONYMS.find(([forms]) => forms.test(word))?.[1] ?? word)

const meaningfulWords = (text: string) => wordsOf(text).filter(word => !WITHOUT_MEANING.has(word))

/** Forms share their beginning: "математика" and "математике". A short word begins many others: "кот", "который". */
function isFormOf(wanted: string, word: string) {
  if (/^\d+$/.test(wanted)) return word === wanted
  if (wanted.length < 4) return word.startsWith(wanted) && word.length <= wanted.length + 2
  return word.startsWith(wanted.slice(0, Math.max(4, Math.ceil(wanted.length * 0.7))))
}

/** For a search that is still being typed, where "мат" is on its way to "математика": finds texts with each of its words. */
export function createTypingSearch(typedText: string) {
  const typed = meaningfulWords(typedText)
  return (text: string) => typedWordsIn(text, typedText).length === typed.length
}

/** Those of the typed words that a text has, or is about to have. */
function typedWordsIn(text: string, typedText: string) {
  const words = wordsOf(text)
  return meaningfulWords(typedText).filter(wanted =>
    words.some(word => word.startsWith(wanted) || isFormOf(wanted, word)),
  )
}

/**
 * Of things that are searched by name, those with most of the typed words, the best named first. `words` may say more than
 * the name: "ремонт комп" is on its way to the "Компьютерный мастер", who repairs notebooks.
 */
export function findTyped<Thing extends {name: string; words?: string}>(things: Thing[], typedText: string) {
  const countIn = ({name, words}: Thing) => typedWordsIn(`${name} ${words ?? ''}`, typedText).length
  const most = Math.max(0, ...things.map(countIn))
  const found = typedText.trim() && !most ? [] : things.filter(thing => countIn(thing) === most)
  return sortBy(found, ({name}) => -typedWordsIn(name, typedText).join('').length)
}

/**
 * The orders in which most words of a search occur, and at least half of them. What is usually done in an order's trade
 * counts too, beside a word of its own: "ремонт ноутбука" finds a notebook that doesn't start.
 */
export function bestMatches(orders: readonly Order[], searchText: string): Order[] {
  const wanted = meaningfulWords(searchText)
  if (!wanted.length) return [...orders]

  function countFound(order: Order) {
    const own = wordsOf(ownText(order))
    const inOwn = wanted.filter(one => own.some(word => isFormOf(one, word)))
    if (!inOwn.length) return 0
    const usual = wordsOf(SERVICES[order.specialty.id] ?? '')
    return wanted.filter(one => inOwn.includes(one) || usual.some(word => isFormOf(one, word))).length
  }

  const counts = new Map(orders.map(order => [order, countFound(order)]))
  const most = Math.max(wanted.length / 2, ...counts.values())
  return orders.filter(order => counts.get(order) === most)
}

const ownText = (order: Order) =>
  [
    order.specialty.name,
    order.title,
    order.description,
    order.location.district.name,
    order.location.address,
    ...badgesOf(order).map(({label}) => label),
  ].join(' ')
