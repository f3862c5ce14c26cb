/*
 * Runs the loader against a real store that holds only the reducer it writes to, with the network
 * call mocked to reject once and then answer.
 */
import {configureStore} from '@reduxjs/toolkit'
import type {AppStore} from '@vandro/ke-common/store/types'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {orderDetailsMap} from '../details/orderDetailsMap'
import {loadClientCardData} from './loadClientCardData'

jest.mock('@vandro/network/mobileApi/fetchKeApiV2')

test('a client whose answer gets lost is asked for again', async () => {
  const store: AppStore = Object(configureStore({reducer: {orderDetailsMap}}))
  jest
    .mocked(fetchKeApiV2)
    .mockRejectedValueOnce(new Error('Network request failed'))
    .mockResolvedValueOnce({data: {name: 'Анна', contacts: []}})

  // One dispatch uses up both mocked results, so the repeat comes from inside the loader. Awaiting
  // it also covers the `finally` that lowers the flag.
  await store.dispatch(loadClientCardData('7', false))
  expect(store.getState().orderDetailsMap[7]).toMatchObject({
    clientCardData: {name: 'Анна'},
    clientCardDataIsLoading: false,
  })
})
