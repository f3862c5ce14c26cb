/*
 * Checks how the orders board grows page by page and how orders that came later are counted. The
 * tests call the app's own loaders against the stand, then compare the shared atoms with the
 * requests the stand has recorded. Both a further page and a count refer to the first page, so
 * getOrdersList runs before them, except where its absence is the point. Held answers create the
 * overlaps: a load is stopped after its request, the board is replaced, and the late answer is let
 * go.
 */
import '../browserDrivers'
import {errorStateAtom} from '@vandro/ke-common/loading/errorState'
import {checkNewOrders, throttledCheckNewOrders} from '~/entities/ke-orders-entity/board/checkNewOrders'
import {freshOrdersCountAtom} from '~/entities/ke-orders-entity/board/freshOrdersAtoms'
import {getOrdersList} from '~/entities/ke-orders-entity/board/getOrdersList'
import * as items from '~/entities/ke-orders-entity/board/itemAtoms'
import {loadMoreOrders} from '~/entities/ke-orders-entity/board/loadMoreOrders'
import {nextCursorAtom} from '~/entities/ke-orders-entity/board/pageAtoms'
import {isLoadingMoreOrdersAtom} from '~/entities/ke-orders-entity/board/screenAtoms'
import {OrdersService} from '~/entities/ke-orders-entity/service/OrdersService'
import {createOrders} from '../../domains/board/createOrders'
import {atoms, COUNT, ordersOnStand, PAGE, searchFor, until} from './ordersOnStand'

const {stand, sent, hold, failNext} = ordersOnStand()

const getOrderCount = jest.spyOn(OrdersService, 'getOrderCount')
/**
 * The counting is started without a promise to await, so the spy's recorded results are awaited
 * instead. allSettled keeps a failed count from failing the test here, and a count started after
 * this call is not waited for.
 */
const countsEnded = () => Promise.allSettled(getOrderCount.mock.results.map(({value}) => value))

test('three pages make one board with items of all nine kinds, and no order twice', async () => {
  await getOrdersList()
  await loadMoreOrders()
  await loadMoreOrders()

  expect(new Set(atoms.get(items.boardItemsPositionListAtom).map(({type}) => type)).size).toBe(9)
  // Three pages of ten orders each. Items of other kinds are on the board too, but do not enter
  // this count.
  expect(atoms.get(items.boardSnippetsCountAtom)).toBe(30)
})

test('a page of the old search is dropped when the board was replaced meanwhile', async () => {
  const callbacks = {onFinish: jest.fn(), onBeforeNewItemsAdded: jest.fn()}
  await getOrdersList()
  // By now the request for the second page is out with the cursor of the first board, and its
  // answer waits until release.
  const more = await hold(PAGE, () => loadMoreOrders(callbacks))
  searchFor('ремонт')
  await getOrdersList()
  const board = () => [atoms.get(items.boardItemsPositionListAtom), atoms.get(nextCursorAtom)]
  const replaced = board()
  // Replacing the board does not end the held load, so the flag must stay up until that load
  // itself is over.
  expect(atoms.get(isLoadingMoreOrdersAtom)).toBe(true)

  await more.release()
  expect(board()).toEqual(replaced)
  // Nothing is added, so the callback before adding stays silent, while onFinish still has to run
  // for a caller that waits for the end.
  expect(callbacks.onBeforeNewItemsAdded).not.toHaveBeenCalled()
  expect(callbacks.onFinish).toHaveBeenCalledTimes(1)
  expect(atoms.get(isLoadingMoreOrdersAtom)).toBe(false)
})

test('a page that failed shows no error and is asked for again', async () => {
  const checkNetworkConnection = jest.fn(async () => false)
  await getOrdersList()
  failNext(PAGE)
  await loadMoreOrders({checkNetworkConnection})
  await loadMoreOrders({checkNetworkConnection})

  // Request 0 is the first page, 1 the failed one and 2 its repeat. Equal variables mean that the
  // failure did not move the cursor, so no orders are skipped.
  expect(sent(PAGE)[2]).toEqual(sent(PAGE)[1])
  expect(atoms.get(items.boardSnippetsCountAtom)).toBe(20)
  expect(atoms.get(errorStateAtom)).toEqual({})
  // Both loads were given the check, but only the failed one uses it.
  expect(checkNetworkConnection).toHaveBeenCalledTimes(1)
})

test('at the end of the board no page is asked for, but fresh orders are still counted', async () => {
  const onFinish = jest.fn()
  searchFor('такого заказа нет')
  await getOrdersList()
  // One second more than the 60,000 ms that must pass before a count with the standard tariff.
  jest.advanceTimersByTime(61_000)
  await loadMoreOrders({onFinish, isZelkoStandardActive: true})
  await countsEnded()

  expect([sent(PAGE).length, sent(COUNT).length, onFinish.mock.calls.length]).toEqual([1, 1, 1])
})

describe('fresh orders', () => {
  // Returns what was announced: the number of fresh orders, 'none' when there are none, or an
  // empty list when neither callback ran.
  async function check() {
    const calls: unknown[] = []
    checkNewOrders(
      count => calls.push(count),
      () => calls.push('none'),
    )
    await countsEnded()
    return calls
  }

  test('are those that came after the first page', async () => {
    // Without a first page there is nothing to compare with, so not even 'none' is announced.
    expect(await check()).toEqual([])
    await getOrdersList()
    expect(await check()).toEqual(['none'])
    stand().use(createOrders).publish(3)
    expect(await check()).toEqual([3])
    // A failed count must not pass for "no fresh orders", hence an empty list and not 'none'.
    failNext(COUNT)
    expect(await check()).toEqual([])
  })

  test('are not announced when a newer first page shows them already', async () => {
    await getOrdersList()
    stand().use(createOrders).publish(3)
    // The count starts against the old first page. Its answer of 3 is out of date once the reload
    // below shows those orders.
    const count = await hold(COUNT, check)
    await getOrdersList()

    expect(await count.release()).toEqual([])
  })

  test.each([
    [true, 60_000],
    [false, 300_000],
    // The server's flag comes unchecked.
    [1 as unknown as boolean, 300_000],
  ])('with the standard tariff %s are counted once when more than %i ms have passed', async (active, ms) => {
    await getOrdersList()
    stand().use(createOrders).publish(2)
    const options = {isZelkoStandardActive: active}
    // The fake clock also moves on with real time, so five seconds are left as a margin. For
    // 60,000 ms this stops at 55,000, and the later 5,001 leads to 60,001, just past the limit.
    jest.advanceTimersByTime(ms - 5000)
    throttledCheckNewOrders(options)
    expect(getOrderCount).not.toHaveBeenCalled()

    jest.advanceTimersByTime(5001)
    throttledCheckNewOrders(options)
    // The second call comes at once and must be swallowed, which the single getOrderCount call
    // below proves.
    throttledCheckNewOrders(options)
    await until(() => atoms.get(freshOrdersCountAtom) >= 2)
    expect(getOrderCount).toHaveBeenCalledTimes(1)

    // A new first page contains the counted orders, so the number goes back to 0.
    await getOrdersList()
    expect(atoms.get(freshOrdersCountAtom)).toBe(0)
  })
})
