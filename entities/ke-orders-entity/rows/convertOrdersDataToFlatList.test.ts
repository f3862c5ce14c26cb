/*
 * Checks how positions and item data become list rows, and which row objects survive a second
 * conversion. The default arguments of `rowsOf` matter: repeated calls pass the very same list and
 * map.
 */
import type {SecondaryItemMap} from '../items/BoardItem'
import type {BoardItemPosition} from '../items/positions'
import {convertOrdersDataToFlatList} from './convertOrdersDataToFlatList'

const ITEMS: SecondaryItemMap = {
  d: {id: 'd', type: 'DIVIDER', title: 'Это всё'},
  c: {id: 'c', type: 'CAROUSEL'},
  s: {id: 's', type: 'SURVEY', surveyKey: 'KEY', options: [{type: 'NEUTRAL', formId: null}]},
}
const POSITIONS: BoardItemPosition[] = [
  {type: 'STORIES', id: 'STORIES'},
  {type: 'SNIPPET', id: '7'},
  {type: 'DIVIDER', id: 'd'},
  {type: 'AD_FOX_BANNER', id: 'lost'},
  {type: 'SNIPPET', id: '5'},
  {type: 'CAROUSEL', id: 'c'},
  {type: 'SURVEY', id: 's'},
]

const rowsOf = (boardItemsPositionList = POSITIONS, secondaryItemsMap = ITEMS) =>
  convertOrdersDataToFlatList({boardItemsPositionList, secondaryItemsMap})

test('orders are counted among themselves; an item without data makes no row and leaves its gap', () => {
  // The fourth position, 'lost', has no entry in `ITEMS`. Order '5' therefore has `itemIndex` 5
  // but `orderIndex` 2.
  expect(rowsOf().map(({type, key, itemIndex, details}) => [type, key, itemIndex, details])).toEqual([
    ['stories', 'stories', 1, undefined],
    ['snippet', '7', 2, {orderId: '7', orderIndex: 1}],
    ['divider', 'd', 3, ITEMS.d],
    ['snippet', '5', 5, {orderId: '5', orderIndex: 2}],
    ['carousel', 'c', 6, {carouselId: 'c'}],
    ['SURVEY', 's', 7, {surveyKey: 'KEY', options: [{type: 'NEUTRAL'}]}],
  ])
  expect(convertOrdersDataToFlatList({})).toEqual([])
})

test('an item keeps its row until it changes or moves', () => {
  const rows = rowsOf()
  expect(rowsOf()).toBe(rows)

  const changed = rowsOf(POSITIONS, {...ITEMS, c: {id: 'c', type: 'CAROUSEL', inViewport: true}})
  // 'c' is missing because its item is a new object. 'stories' is missing too, as its row is built
  // anew on each conversion.
  expect(changed.filter(row => rows.includes(row)).map(({key}) => key)).toEqual(['7', 'd', '5', 's'])
  // The divider moves from place 3 to place 1, so its kept row no longer fits.
  expect(rowsOf(POSITIONS.slice(2))[0]).toMatchObject({key: 'd', itemIndex: 1})
})
