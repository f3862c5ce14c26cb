/*
 * Runs the search suggestions on a board opened anew in each test, so that searches remembered in
 * one don't reach another. Most checks go through GraphQL as a named specialist; the first also
 * feeds the suggestions back into the order search.
 */
import {openBoard} from '../board/boardForTests'
import {domain} from '.'

interface Item {
  id: string
  title: string
  type: string
}

interface Suggestions {
  suggests: {id: string; type: string; text: string; inputToReplace: Item[]}[]
  entities: {type: string; title: string; inputToReplace: Item[]}[]
}

const SUGGEST = `query ($searchQuery: String = "", $entities: [KeSuggestEntityInput!]) {
  answer: suggestSearchQueryKE(searchQuery: $searchQuery, entities: $entities) {
    suggests {id type text inputToReplace {id title type}}
    entities {type title inputToReplace {id title type}}
  }
}`
const REMEMBER = `mutation ($searchQuery: String!, $entities: [KeSuggestEntityInput!]) {
  answer: addSearchHistoryKE(searchQuery: $searchQuery, entities: $entities) {id text}
}`
const FORGET = 'mutation ($id: ID!) {answer: removeSearchHistoryKE(itemId: $id)}'

const TILER = {id: '202', title: 'Плиточник', type: 'PSERVICE'}

test('every suggestion finds orders', async () => {
  const board = openBoard(domain)
  // An empty field, a whole word, the start of a word, and two words of which the second is cut
  // short.
  for (const searchQuery of ['', 'уборка', 'англ', 'ремонт комп']) {
    const {suggests, entities} = await board.ask<Suggestions>('marina', SUGGEST, {searchQuery})
    expect(entities).toHaveLength(3)
    expect(suggests.length).toBeGreaterThan(0)
    for (const {inputToReplace} of suggests) {
      const text = inputToReplace.map(({title}) => title).join('')
      // A suggestion is replayed as a search: the titles joined make the text, and the recognised
      // items go along as entities.
      const searchEntities = inputToReplace.filter(({type}) => type !== 'TEXT')
      const {totalCount} = await board.page('marina', {searchQuery: text, searchEntities})
      // The text stands in the pair only so that a failure shows which suggestion found nothing.
      expect([text, totalCount > 0]).toEqual([text, true])
    }
  }
})

test('an empty field offers every kind of row', async () => {
  const {suggests} = await openBoard(domain).ask<Suggestions>('marina', SUGGEST)
  // Sets leave out how many rows there are and in which order.
  expect(new Set(suggests.map(({type}) => type))).toEqual(
    new Set(['HISTORY', 'POPULAR', 'SUGGEST', 'OBJECT']),
  )
})

test('a service of several past searches makes one hint', async () => {
  const board = openBoard(domain)
  const entities = [{id: '101', title: 'Репетитор по математике', type: 'PSERVICE'}]
  // The sample history already holds this service with " ЕГЭ" after it, so now two searches
  // contain it. The general hints fill the other two places.
  await board.ask('marina', REMEMBER, {searchQuery: 'Репетитор по математике срочно', entities})
  const hints = (await board.ask<Suggestions>('marina', SUGGEST)).entities.map(({title}) => title)
  expect(hints).toEqual(['Репетитор по математике', 'В выходные', 'Сокол'])
})

test('the history keeps what was recognised, once, for one specialist', async () => {
  const board = openBoard(domain)
  const historyOf = async (who: 'marina' | 'andrey') =>
    (await board.ask<Suggestions>(who, SUGGEST)).suggests.filter(({type}) => type === 'HISTORY')
  // Taken before marina searches, to prove later that her changes leave andrey's list alone.
  const before = await historyOf('andrey')

  const search = {searchQuery: 'Плиточник срочно', entities: [TILER]}
  await board.ask('marina', REMEMBER, search)
  // The repeat must replace the first entry: a second copy would turn up in earlier.
  await board.ask('marina', REMEMBER, search)
  expect(await board.ask('marina', REMEMBER, {searchQuery: ' '})).toBeNull()

  const [latest, ...earlier] = await historyOf('marina')
  // The typed rest keeps its leading space, without which the joined text would lose the gap
  // between words.
  expect(latest).toMatchObject({
    text: 'Плиточник срочно',
    inputToReplace: [TILER, {id: ' срочно', title: ' срочно', type: 'TEXT'}],
  })
  expect(earlier.map(({text}) => text)).toEqual(['Репетитор по математике ЕГЭ', 'физика'])
  expect(await historyOf('andrey')).toEqual(before)

  await board.ask('marina', FORGET, {id: latest?.id})
  expect(await historyOf('marina')).toEqual(earlier)
})
