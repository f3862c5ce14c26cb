/*
 * Checks that suggesting, finding and naming addresses agree with one another over the same list
 * of streets.
 */
import range from 'lodash/range'
import {addressAt, findAddress, suggestAddresses} from './addresses'

const titlesFor = (text: string) => suggestAddresses(text).map(({title}) => title)

test('each address that the search offers is found again at its point', () => {
  // The houses are 1, 34, 67, 100, 133, 166 and 199, so both ends of the numbering are tried.
  for (const letter of 'абвгдежзиклмнопрстуфхцчшщэюя')
    for (const house of range(1, 200, 33))
      for (const title of titlesFor(`${letter}, ${house}`)) {
        const point = findAddress(`Россия, Москва, ${title}`)
        expect(point && addressAt(point).address).toBe(title)
      }
})

// Only as many titles are compared as are expected. For an empty list one is still taken, so a
// wrong hit fails.
test.each([
  ['лени', ['Ленинский проспект, 32', 'Ленинградский проспект, 62']],
  ['Профсоюзная ул, 12', ['Профсоюзная улица, 12']],
  ['9-я парк', ['9-я Парковая улица, 10']],
  ['Тверь', ['Тверская улица, 7', 'Советская улица, 34']],
  ['Бейкер-стрит', []],
])('"%s" finds %j', (text, titles) => expect(titlesFor(text).slice(0, titles.length || 1)).toEqual(titles))
