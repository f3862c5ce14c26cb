/*
 * Counts the alerts that each load raises while every request for an order fails. The steps share
 * one store and rely on their order: 7 is loaded without being opened, while 8 is opened, loaded
 * in three ways and closed.
 */
import {configureStore} from '@reduxjs/toolkit'
import {orderIsOpened} from '@vandro/ke-common/store/appActions'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import type {AppStore} from '@vandro/ke-common/store/types'
import {alert} from '~/platform/alert'
import {orderApi} from '../bid/orderApi'
import {getOrder, loadOrder} from './getOrder'
import {orderIsClosed} from './orderDetailsActions'
import {orderDetailsMap} from './orderDetailsMap'

test('a failed load is told to whoever waits for the order on its card, and to nobody else', async () => {
  const store: AppStore = Object(configureStore({reducer: {orderDetailsMap, shutters: shuttersReducers}}))
  const show = jest.spyOn(alert, 'show').mockReturnValue()
  jest.spyOn(orderApi, 'getOrder').mockRejectedValue(new Error('Network request failed'))
  // `mockClear` forgets the calls but keeps the mocked return value, so each result counts one
  // load alone.
  const told = async (load: Parameters<AppStore['dispatch']>[0]) => {
    show.mockClear()
    await store.dispatch(load)
    return show.mock.calls.length
  }

  // A chat reloads its order after an action, without a card. The first load leaves an entry for the second.
  expect(await told(loadOrder('7'))).toBe(0)
  // The entry now exists, but its `orderCounter` is 0, so the load still counts as not awaited.
  expect(await told(loadOrder('7'))).toBe(0)
  store.dispatch(orderIsOpened('8', ''))
  expect(await told(loadOrder('8', true))).toBe(1)
  // No skeleton this time: the counter of 1 from the opened card is enough.
  expect(await told(loadOrder('8'))).toBe(1)
  expect(await told(getOrder({orderId: '8', isUnasked: true}))).toBe(0)
  store.dispatch(orderIsClosed('8'))
  expect(await told(loadOrder('8'))).toBe(0)
})
