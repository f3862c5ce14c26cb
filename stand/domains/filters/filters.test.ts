/*
 * Checks the filter in two ways: `matchesFilter` alone against conditions written out by hand, and
 * then the whole path from the saving mutation to the board page and the list of filters. Each
 * test opens a board of its own, so a filter saved in one does not reach another.
 */
import {openBoard} from '../board/boardForTests'
import type {Order} from '../board/order'
import {matchesFilter} from './matchesFilter'

const SAVE = `mutation ($filter: KeSearchFrontFiltersInput!) {
  answer: setKeSearchBoardFilters(filter: $filter) {status}
}`
const SELECTED = `{answer: keSearchBoardFilter {
  id
  ... on KeSearchListFilter {list: details {values {id isSelected}}}
  ... on KeSearchRangeFilter {range: details {selectedFrom selectedTo}}
}}`

const PRICE = {from: 1000, to: 2000}
/**
 * Both ends count as inside: 1000 and 2000 pass, 2001 does not, and an order without a price is
 * out.
 */
const isInRange = ({price}: Order) =>
  price !== undefined && price.amount >= PRICE.from && price.amount <= PRICE.to

test.each<[string, Parameters<typeof matchesFilter>[1], (order: Order) => boolean]>([
  ['services', {specialties: [101, 211]}, order => [101, 211].includes(order.specialty.id)],
  ['a place', {places: [3]}, order => order.places.includes('remote')],
  ['a price', {price: PRICE}, isInRange],
  ['no price', {isPriceFree: true}, order => !order.price],
  ['a price or none', {price: PRICE, isPriceFree: true}, order => !order.price || isInRange(order)],
  ['nothing chosen', {specialties: [], price: {}}, () => true],
])('filters by %s', (_name, filter, isWanted) => {
  const orders = openBoard().orders.all()
  const wanted = orders.filter(isWanted)
  // Without this a condition that fits no order would pass by comparing two empty lists.
  expect(wanted.length).toBeGreaterThan(0)
  expect(orders.filter(order => matchesFilter(order, filter))).toEqual(wanted)
})

test('a saved filter holds for the board and the list of filters of one specialist', async () => {
  const board = openBoard()
  const filter = {specialties: [101], price: {from: 1500}}
  await board.ask('marina', SAVE, {filter})

  const offered = board.offered('marina')
  const wanted = offered.filter(order => matchesFilter(order, filter))
  expect(wanted.length).toBeGreaterThan(0)
  expect((await board.page('marina')).totalCount).toBe(wanted.length)
  // The saved filter narrows the page only while it is in use; the next line shows that it does
  // not reach another specialist.
  expect((await board.page('marina', {useSavedFilter: false})).totalCount).toBe(offered.length)
  expect((await board.page('andrey')).totalCount).toBe(board.offered('andrey').length)

  const filters = await board.ask('marina', SELECTED)
  // The array has to match in length and order, so a new filter in the list needs an entry here.
  // The upper price was not saved and comes back as an empty text.
  expect(filters).toMatchObject([
    {id: 'specialties', list: {values: expect.arrayContaining([{id: '101', isSelected: true}])}},
    {id: 'places'},
    {id: 'price', range: {selectedFrom: '1500', selectedTo: ''}},
    {id: 'is_price_free'},
  ])
})
