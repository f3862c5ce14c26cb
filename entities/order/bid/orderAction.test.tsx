/*
 * Checks when takeAction stays silent and when it shows a retry alert after the request to take an
 * order has failed.
 */
import {configureStore} from '@reduxjs/toolkit'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import type {AppStore} from '@vandro/ke-common/store/types'
import {setToken} from '@vandro/network/session/AuthTokenService'
import {alert} from '~/platform/alert'
import {orderDetailsMap} from '../details/orderDetailsMap'
import {takeAction} from './orderAction'
import {orderApi} from './orderApi'

// takeOrder rejects in both rows, and takeAction then asks getOrder through bidNow. In the first
// row the empty last_zayavka object is truthy, so the error is dropped and 0 alerts show; in the
// second it is undefined, so the error is rethrown and 1 shows.
test.each([
  ['is theirs, and only the answer was lost', {last_zayavka: {}}, 0],
  ['is still offered', {}, 1],
])('a failed take of an order that %s shows alerts: %i', async (_, full_view, alerts) => {
  const store: AppStore = Object(configureStore({reducer: {orderDetailsMap, shutters: shuttersReducers}}))
  const show = jest.spyOn(alert, 'show').mockReset()
  jest.spyOn(orderApi, 'takeOrder').mockRejectedValue(new Error('Network request failed'))
  jest.spyOn(orderApi, 'getOrder').mockResolvedValue({id: '7', full_view})
  jest.spyOn(orderApi, 'getOrdersStatusesByIds').mockResolvedValue({orders: []})
  await setToken('token')

  await store.dispatch(takeAction('7', {buttonKey: 'take', label: 'Взять'}))
  expect(show).toHaveBeenCalledTimes(alerts)
})
