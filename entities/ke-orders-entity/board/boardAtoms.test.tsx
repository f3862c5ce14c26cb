/*
 * Tests the board's atoms through jotai's default store, without rendering a component. Before
 * each test a first page is written that holds orders 1 and 2, a carousel and a second copy of
 * order 1, so a test starts from the positions 1, c, 2 and the cursor `a`. The tests then write
 * marks or pages and read the records, positions and storage writes that follow. Many of them
 * compare objects by identity, because an unchanged object is what keeps rows from being told.
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {getDefaultStore} from 'jotai'
import {crossSellPositionListAtom, setCrossSellDataAtom} from '../crossSell/crossSellAtoms'
import type {KeSearchSnippet} from '../items/KeSearchSnippet'
import * as sheet from '../map/sheetAtoms'
import {hiddenOrderIdListAtom} from '../refuse/refusedOrders'
import {fakePage} from '../testing/fakePage'
import {fakeSnippet} from '../testing/fakeSnippet'
import {firstPageLoadTsAtom} from './freshOrdersAtoms'
import * as items from './itemAtoms'
import * as marks from './markAtoms'
import {addBoardItemsAtom, nextCursorAtom, setOrdersBoardAtom, totalCountAtom} from './pageAtoms'

const atoms = getDefaultStore()
const order = (id: string) => atoms.get(items.createSnippetByIdAtom(id))
const positions = () => atoms.get(items.boardItemsPositionListAtom)
const CAROUSEL = {id: 'c', type: 'CAROUSEL'}

beforeEach(() => {
  forgetAccount()
  // Order 1 stands here twice on purpose: a first page has to be cleared of repeats just as a
  // further one is.
  const page = fakePage([fakeSnippet('1'), CAROUSEL, fakeSnippet('2'), fakeSnippet('1')], {nextCursor: 'a'})
  atoms.set(setOrdersBoardAtom, page)
})

test('an order that a further page repeats keeps its place and its marks, and takes the new text', () => {
  // The bid carries a number while the map's keys are strings: `sentBidAtom` converts it, so 1
  // marks order '1'.
  atoms.set(marks.sentBidAtom, {order_id: 1})
  atoms.set(marks.setSnippetSeenAtom, '1')
  atoms.set(
    addBoardItemsAtom,
    fakePage([fakeSnippet('3'), fakeSnippet('1', {title: 'Новый'})], {serverTs: 5}),
  )

  // The held 1, c, 2 and the new 3, 1 are joined and the first of two equal ids wins, so 3 is
  // appended and the second 1 dropped.
  expect(positions().map(({id}) => id)).toEqual(['1', 'c', '2', '3'])
  expect(order('1')).toMatchObject({title: 'Новый', isBidded: true, isSnippetViewed: true})
  // Fresh orders are counted from the first page's time. Were it moved to 5 by a further page,
  // orders that came in between would be missed.
  expect(atoms.get(firstPageLoadTsAtom)).not.toBe(5)
})

test('an empty further page ends the paging and leaves the list the same object', () => {
  const before = positions()
  atoms.set(addBoardItemsAtom, fakePage([], {totalCount: 2}))

  expect(positions()).toBe(before)
  // A page without a cursor stores null, on which `loadMoreOrders` requests nothing. The total is
  // taken even from a page that adds no order.
  expect([atoms.get(nextCursorAtom), atoms.get(totalCountAtom)]).toEqual([null, 2])
})

test('a first page starts afresh, lets go of the atoms of orders that have left, and minds no failed write', () => {
  const write = jest.spyOn(StorageService, 'set').mockRejectedValue(new Error('Disk full'))
  // Taken before the new page, to compare identity afterwards: order 1 is on that page and keeps
  // its atom, order 2 is not and gets a new one when asked for again.
  const [stays, leaves] = ['1', '2'].map(items.createSnippetByIdAtom)
  atoms.set(marks.refuseOrderOnScreenAtom, '1')
  atoms.set(marks.hideOrderAtom, '1')
  atoms.set(setOrdersBoardAtom, fakePage([fakeSnippet('1')], {serverTs: 9}))

  // The refusal mark is gone too, since a first page replaces the records instead of merging them.
  expect(atoms.get(items.byIdAtom)).toEqual({1: fakeSnippet('1')})
  expect(atoms.get(hiddenOrderIdListAtom)).toEqual([])
  expect(items.createSnippetByIdAtom('1')).toBe(stays)
  expect(items.createSnippetByIdAtom('2')).not.toBe(leaves)
  // The calls are pairs of key and value, so of two writes to one key only the last would show
  // here.
  expect(Object.fromEntries(write.mock.calls)).toEqual({
    FRESH_ORDERS_COUNT: 0,
    FRESH_ORDERS_LAST_CHECK_TS: expect.any(Number),
    BOARD_LOAD_TS: 9,
  })
  write.mockRestore()
})

const status = {s4status: 'В работе', color4status: '#000', statusTheme: 'dark'}

test.each<[string, (id: string) => void, object]>([
  ['seen', id => atoms.set(marks.setSnippetSeenAtom, id), {isSnippetViewed: true}],
  ['opened', id => atoms.set(marks.setOrderSeenAtom, id), {isViewed: true}],
  ['bid on', id => atoms.set(marks.sentBidAtom, {order_id: id}), {isBidded: true}],
  ['refused', id => atoms.set(marks.refuseOrderOnScreenAtom, id), {isRefusedOnScreen: true}],
  [
    'given a status',
    id => atoms.set(marks.setOrderViewAtom, {orderId: id, order: {listView: {status}}}),
    {status: {text: 'В работе', color: '#000', theme: 'dark'}},
  ],
])('an order that is %s tells its own row alone; one that is not held changes nothing', (_, mark, fields) => {
  const before = atoms.get(items.byIdAtom)
  // For an unknown id the very same map has to come back: a new one would make each mounted order
  // atom compute again.
  mark('404')
  expect(atoms.get(items.byIdAtom)).toBe(before)

  const told: string[] = []
  const stops = ['1', '2'].map(id => atoms.sub(items.createSnippetByIdAtom(id), () => told.push(id)))
  mark('2')
  // Unsubscribing also unmounts the atoms, and each is then forgotten by `createSnippetByIdAtom`.
  for (const stop of stops) stop()
  expect(told).toEqual(['2'])
  expect(order('2')).toEqual({...fakeSnippet('2'), ...fields})
})

test('an opened order fades on the map too', () => {
  atoms.set(sheet.createMapSnippetByIdAtom('7'), fakeSnippet('7'))
  atoms.set(marks.setOrderSeenAtom, '7')
  // Order 1 is on the board but not on the map, so this must not add it to the map's records.
  atoms.set(marks.setOrderSeenAtom, '1')

  expect(atoms.get(sheet.ordersMapSnippetsByIdAtom)).toEqual({7: fakeSnippet('7', {isViewed: true})})
})

test("an order that a further page of the map's sheet repeats keeps its place, and what the copy lacks", () => {
  const sheetPage = (...orders: KeSearchSnippet[]) => {
    const {byId, boardItemsPositionList: positionList} = fakePage(orders)
    return {byId, positionList, secondaryById: {}, totalCount: 3}
  }
  atoms.set(sheet.setOrdersMapAtom, sheetPage(fakeSnippet('1', {description: 'Срочно'}), fakeSnippet('2')))
  atoms.set(sheet.addMapItemsAtom, sheetPage(fakeSnippet('3'), fakeSnippet('1')))

  expect(atoms.get(sheet.ordersMapPositionListAtom).map(({id}) => id)).toEqual(['1', '2', '3'])
  expect(atoms.get(sheet.ordersMapSnippetsByIdAtom)[1]?.description).toBe('Срочно')
})

test('the items change only when a carousel really enters or leaves the screen', () => {
  atoms.set(marks.setCarouselInViewportAtom, {carouselId: 'c', state: true})
  const entered = atoms.get(items.ordersBoardSecondaryItemsByIdAtom)
  atoms.set(marks.setCarouselInViewportAtom, {carouselId: 'c', state: true})
  // The write above repeats a state already held, and this one names an order instead of a
  // carousel. Both have to return before the map is replaced.
  atoms.set(marks.setCarouselInViewportAtom, {carouselId: '1', state: true})

  expect(atoms.get(items.createCarouselByIdAtom('c'))?.inViewport).toBe(true)
  expect(atoms.get(items.ordersBoardSecondaryItemsByIdAtom)).toBe(entered)
})

test("a similar order that is on the board keeps the board's record", () => {
  atoms.set(setCrossSellDataAtom, {orders: [fakeSnippet('9'), fakeSnippet('1', {title: 'Копия'})]})

  expect(atoms.get(crossSellPositionListAtom)).toEqual(['9', '1'])
  expect([order('9'), order('1')]).toEqual([fakeSnippet('9'), fakeSnippet('1')])
})
