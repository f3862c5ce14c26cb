/*
 * Feeds lists of actions straight to the reducer, without a store, and checks when an entry
 * appears, when it goes and when it stays the same object.
 */
import type {UnknownAction} from '@reduxjs/toolkit'
import {orderIsOpened} from '@vandro/ke-common/store/appActions'
import {setOrder} from '~/entities/messenger'
import {orderIsBidding, orderIsClosed, orderIsLoading, orderIsLoadingSilently} from './orderDetailsActions'
import {type OrderDetailsMap, orderDetailsMap} from './orderDetailsMap'

const after = (actions: UnknownAction[], map: OrderDetailsMap = {}) => actions.reduce(orderDetailsMap, map)

test('an entry lasts until the last of its cards closes, and no other goes with it', () => {
  const order = {id: '7', subjects: 'Починить кран'}
  const open = after([
    orderIsOpened('7', ''),
    orderIsOpened('7', ''),
    orderIsOpened('8', ''),
    setOrder('ORDER', '7', order),
  ])

  // The number 7 closes what the text '7' opened, as the reducer keys by `String(orderId)`. The
  // counter goes from 2 to 1.
  const oneLeft = after([orderIsClosed(7)], open)
  expect(oneLeft[7]).toMatchObject({orderCounter: 1, order})

  // With the counter at 1 and no bid under way, this close removes the entry instead of counting
  // down to 0.
  const none = after([orderIsClosed('7')], oneLeft)
  expect(Object.keys(none)).toEqual(['8'])
  expect(none[8]).toBe(open[8])
})

test.each([
  ['a visible load raises both flags', [orderIsLoading('7', true)], [true, true]],
  ['a silent load raises one', [orderIsLoadingSilently('7', true)], [false, true]],
  [
    'the end of any load lowers both',
    [orderIsLoadingSilently('7', true), orderIsLoading('7', false)],
    [false, false],
  ],
])('%s', (_, actions, flags) => {
  const entry = after(actions)[7]
  expect([entry?.orderIsLoading, entry?.orderIsLoadingSilently]).toEqual(flags)
})

// An empty id and 0 give no key, and an unknown action gives no change, so the very same map comes
// back. Lowering a flag that is already down does build a new map, but the entry in it keeps its
// identity.
test('what changes nothing redraws nothing', () => {
  const map = after([orderIsOpened('7', '')])
  expect(
    after([orderIsBidding('', true), orderIsBidding(0, true), {type: 'OTHER', payload: {orderId: '9'}}], map),
  ).toBe(map)
  expect(after([orderIsBidding('7', false)], map)[7]).toBe(map[7])
})
