/*
 * Tests the board through its GraphQL gateway and, where that is shorter, through the order store
 * and the search directly. Each test opens a new board instead of sharing one. They cover paging
 * while orders come, what a specialist is offered, the types of items, the count of fresh orders,
 * text search and the advice on an empty board.
 */
import {SAMPLE_ACCOUNTS, type SampleAccount} from '../../accounts'
import {createWorkplaces} from '../geo/createWorkplaces'
import {placeNamed} from '../geo/places'
import {FIRST_KINDS, kindOf} from '../orderCard/orderKinds'
import {type Item, openBoard, snippetsOf} from './boardForTests'
import type {Order} from './order'
import {bestMatches} from './searchWords'

/**
 * keSortUp takes the serverTs of an earlier page, and the count covers what is newer than that.
 */
const COUNT_FRESH = `query ($keSortUp: Int) {
  answer: keSearchBoardItemsCount(filter: {}, useSavedFilter: true, type: FRESH, keSortUp: $keSortUp) {count}
}`

const countFresh = (board: ReturnType<typeof openBoard>, keSortUp: number) =>
  board.ask('marina', COUNT_FRESH, {keSortUp})

afterEach(() => jest.useRealTimers())

test.each(['DEFAULT', 'HISTORY'])('paging reaches each order once while new ones come (%s)', async sort => {
  const board = openBoard()
  const atStart = board.offered('marina')
  const reached: string[] = []
  let nextCursor: string | null = null
  do {
    // A new order comes after each page, so offsets counted from the top would shift; the cursor
    // has to hold its place.
    const page = await board.page('marina', {sort, nextCursor})
    reached.push(...snippetsOf(page).map(({id}) => id))
    nextCursor = page.nextCursor
    board.orders.publish()
  } while (nextCursor)

  // The board itself repeats the last order of its first page.
  const repeated = reached.splice(reached.lastIndexOf(reached[9] ?? ''), 1)
  // The later copy of the tenth order was cut out above, so the first copy still stands at index
  // 9. Without a repeat the cut would have taken index 9 itself, and this check would fail.
  expect(repeated).toEqual([reached[9]])
  expect(reached).toHaveLength(new Set(reached).size)
  // The others have moved up meanwhile: their clients have asked again.
  const unmoved = atStart.filter(order => board.orders.all().includes(order))
  // Orders that came while paging may be among those reached, so only the presence of the unmoved
  // ones is checked.
  expect(reached).toEqual(expect.arrayContaining(unmoved.map(({id}) => id)))
})

test('a board offers what its specialist does, where they do it', async () => {
  const board = openBoard()
  const offered = (who: SampleAccount) =>
    board.offered(who).map(({specialty, places}) => ({specialty, places}))
  // The kinds must lead the board in the order of FIRST_KINDS; standard is left out here and leads
  // vera's board instead.
  const forMarina = FIRST_KINDS.filter(kind => kind !== 'standard')
  expect(board.offered('marina').slice(0, forMarina.length).map(kindOf)).toEqual(forMarina)
  expect(board.offered('vera').map(kindOf)[0]).toBe('standard')
  expect(new Set(offered('andrey').map(({specialty}) => specialty.id))).toEqual(
    new Set([211, 212, 213, 214, 215]),
  )
  expect(offered('irina').every(({places}) => places.includes('remote'))).toBe(true)

  const [come] = board.orders.publish()
  expect(board.offered('irina')[0]).toBe(come)
  board.use(createWorkplaces).of(SAMPLE_ACCOUNTS.andrey.id).departure = [placeNamed('Сокольники')]
  expect(new Set(board.offered('andrey').map(({location}) => location.district.name))).toEqual(
    new Set(['Сокольники']),
  )
})

test('who is still registering is offered nothing', async () => {
  expect(await openBoard().page('registering')).toMatchObject({totalCount: 0, items: [], nextCursor: null})
})

test('three pages hold everything that a board can show', async () => {
  const board = openBoard()
  const first = await board.page('marina')
  const second = await board.page('marina', {nextCursor: first.nextCursor})
  const third = await board.page('marina', {nextCursor: second.nextCursor})
  const items = [first, second, third].flatMap(page => page.items)

  expect([...new Set(items.map(({type}) => type))].sort()).toEqual([
    'AD_FOX_BANNER',
    'CAROUSEL',
    'DIVIDER',
    'EMPTY_STATE',
    'PREMIUM_BLOCK',
    'PREMIUM_REPEAT_BLOCK',
    'SNIPPET',
    'STORIES',
    'SURVEY',
  ])
  const wanted: Record<string, (item: Item) => unknown> = {
    fresh: item => item.isFresh,
    viewed: item => item.isViewed,
    'with many photos': item => (item.images?.length ?? 0) >= 5,
    'with two prices': item => item.secondPrice,
    'asking for reasons': item => item.shouldRequestRefuseReasons,
    'in a carousel and on the board': item =>
      item.snippets?.some(({id}) => items.some(other => other.id === id)),
  }
  // Collects the names of what no item shows, so a failure says which case is missing from the
  // three pages.
  const missing = Object.entries(wanted).filter(([, isWanted]) => !items.some(isWanted))
  expect(missing.map(([name]) => name)).toEqual([])
})

test('an order that comes right after an answer is newer than it', async () => {
  const board = openBoard()
  // serverTs marks the moment of the answer: nothing is newer at first, three orders are after
  // publish(3), and the mark of a new page brings the count back to 0.
  const {serverTs} = await board.page('marina')
  expect(await countFresh(board, serverTs)).toEqual({count: 0})

  board.orders.publish(3)
  expect(await countFresh(board, serverTs)).toEqual({count: 3})

  const next = await board.page('marina')
  expect(await countFresh(board, next.serverTs)).toEqual({count: 0})
})

test('the orders that come one after the other are different ones, also for who is offered all', () => {
  const board = openBoard()
  // The result is dropped; the call is there so that polina has looked at the board before orders
  // come.
  board.offered('polina')
  expect(new Set(board.orders.publish(3).map(({title}) => title)).size).toBe(3)
})

test('whoever looks at the board is offered the orders that come', () => {
  const board = openBoard()
  board.offered('vera')
  const came = board.orders.publish(3)
  // publish returns the orders as they came, while the board shows the newest first: a, b, c is
  // offered as c, b, a.
  expect(board.offered('vera').slice(0, 3)).toEqual(came.reverse())
})

test('new orders come by themselves after a while', () => {
  // The clock is replaced before the board opens, so that timers started while opening are under
  // the test's control.
  jest.useFakeTimers()
  const {orders} = openBoard()
  const [newest] = orders.all()
  jest.advanceTimersByTime(3 * 60_000)
  expect(orders.all()[0]).toBe(newest)
  jest.advanceTimersByTime(8 * 60_000)
  // After 3 + 8 = 11 minutes the former first order stands at index 2, so exactly two have come.
  expect(orders.all()[2]).toBe(newest)
})

test.each([
  ['сантехник', [], /смесител|унитаз|душев/i],
  ['математика ЕГЭ', [], /математика/i],
  ['шпицы', [], /шпиц/],
  ['Сантехник унитаз', [{id: '211', title: 'Сантехник', type: 'PSERVICE'}], /унитаз/],
  ['Дистанционно', [{id: '3', title: 'Дистанционно', type: 'ALLOC'}], /./],
  ['ремонт ноутбука', [], /ноутбук не включается/i],
  ['починить компьютер', [], /данные на новый компьютер/i],
])('"%s" finds what it says', async (searchQuery, searchEntities, title) => {
  const board = openBoard()
  const page = await board.page('marina', {searchQuery, searchEntities})
  expect(page.totalCount).toBeGreaterThan(0)
  expect(page.totalCount).toBeLessThan(board.orders.all().length / 2)
  expect(page.items.map(item => item.title)).toContainEqual(expect.stringMatching(title))
})

test.each([
  ['уборка', 'Брат и сестра'],
  ['установка', 'с поставщиками'],
])('"%s" does not find "%s", which only begins like another word for it', (wanted, words) => {
  const {orders} = openBoard()
  const holdsWords = ({title, description}: Order) => `${title} ${description}`.includes(words)
  // Guards the next check: if no order held the words, not finding them would prove nothing.
  expect(orders.all().some(holdsWords)).toBe(true)
  expect(bestMatches(orders.all(), wanted).some(holdsWords)).toBe(false)
})

test('a search that finds nothing gives one empty state', async () => {
  const page = await openBoard().page('marina', {searchQuery: 'кварцевый бегемот'})
  expect(page).toMatchObject({totalCount: 0, nextCursor: null, items: [{type: 'EMPTY_STATE'}]})
})

test('an empty board says what has emptied it', async () => {
  const board = openBoard()
  const reasonFor = async (filter: object, search = {}) => {
    const {items} = await board.ask<{items: {view: {description: string}}[]}>(
      'andrey',
      `query ($filter: KeSearchFrontFiltersInput!, $searchQuery: String, $coordinates: KeSearchAreaInput) {
        answer: keSearchBoardItems(
          filter: $filter, searchQuery: $searchQuery, coordinates: $coordinates, useSavedFilter: false, pageSize: 10
        ) {items {... on KeSearchEmptyState {view {description}}}}
      }`,
      {filter, ...search},
    )
    return items.map(({view}) => view.description)
  }
  expect(await reasonFor({price: {from: 9_000_000}})).toEqual([expect.stringContaining('фильтры')])
  // Both corners are one point, so the area holds no order. The advice still differs: move the map
  // when the words match orders elsewhere, try other words when they match nowhere.
  const sea = {lat: 0, lon: 0}
  const coordinates = {zoom: 12, searchArea: {northEast: sea, southWest: sea}}
  for (const [searchQuery, advice] of [
    ['ремонт', 'Передвиньте карту'],
    ['кварцевый бегемот', 'другие слова'],
  ] as const)
    expect(await reasonFor({}, {coordinates, searchQuery})).toEqual([expect.stringContaining(advice)])
  board.use(createWorkplaces).of(SAMPLE_ACCOUNTS.andrey.id).departure = [placeNamed('Истра')]
  // The orders still offered after the move are changed themselves, so that none remains and the
  // districts become the reason.
  for (const order of board.offered('andrey')) order.places = ['specialist']
  expect(await reasonFor({})).toEqual([expect.stringContaining('районы')])
})

test('seen orders are no longer fresh, for who saw them', async () => {
  const board = openBoard()
  const [order] = snippetsOf(await board.page('polina')).filter(({isFresh}) => isFresh)
  await board.ask('polina', 'mutation ($ids: [ID!]!) {answer: saveKeSearchViewedSnippet(snippetIds: $ids)}', {
    ids: [order?.id],
  })
  const freshFor = async (who: 'marina' | 'polina') =>
    snippetsOf(await board.page(who)).find(({id}) => id === order?.id)?.isFresh
  // An order that is off the page gives undefined, which matches neither value, so both
  // specialists must still be shown it.
  expect([await freshFor('polina'), await freshFor('marina')]).toEqual([false, true])
})
