import type {Order} from './order'

const WITHOUT_MEANING = new Set(['и', 'в', 'на', 'по', 'с', 'со', 'к', 'у', 'за', 'от', 'до', 'для', 'не'])

const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .replaceAll('ё', 'е')
    .match(/[\p{L}\d]+/gu) ?? []

/** Finds texts in which each meaningful word of a search occurs, in any of its forms. */
export function createWordSearch(searchText: string, fits = isFormOf) {
  const wanted = wordsOf(searchText).filter(word => !WITHOUT_MEANING.has(word))
  return (text: string) => {
    if (!wanted.length) return true
    const words = wordsOf(text)
    return wanted.every(one => words.some(word => fits(one, word)))
  }
}

/** The same for a search that is still being typed, where "мат" is on its way to "математика". */
export const createTypingSearch = (typedText: string) =>
  createWordSearch(typedText, (wanted, word) => word.startsWith(wanted) || isFormOf(wanted, word))

/** Forms share their beginning: "математика" and "математике". A short word begins many others: "кот", "который". */
function isFormOf(wanted: string, word: string) {
  if (wanted.length < 4) return word.startsWith(wanted) && word.length <= wanted.length + 2
  return word.startsWith(wanted.slice(0, Math.max(4, Math.ceil(wanted.length * 0.7))))
}

export const searchableText = ({specialty, title, description, location, badges}: Order) =>
  [
    specialty.name,
    title,
    description,
    location.district.name,
    location.address,
    ...badges.map(({label}) => label),
  ].join(' ')
