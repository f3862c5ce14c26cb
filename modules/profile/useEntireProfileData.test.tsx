import {configureStore} from '@reduxjs/toolkit'
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {renderHook, waitFor} from '@testing-library/react'
import {logger} from '@vandro/ke-logger'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {getDefaultStore} from 'jotai'
import type {PropsWithChildren} from 'react'
import {Provider} from 'react-redux'
import {getGeneralInfoScreenItems} from '~/entities/ke-profile-entity'
import {useEntireProfileData} from './useEntireProfileData'

jest.mock('@vandro/network/mobileApi/fetchKeApiV2')
jest.mock('@vandro/network/gql/fetchGQL', () => ({fetchGQL: () => Promise.reject(new Error('Broken'))}))

const store = configureStore({reducer: () => ({})})
const client = new QueryClient({defaultOptions: {queries: {retry: false, gcTime: Number.POSITIVE_INFINITY}}})
const wrapper = ({children}: PropsWithChildren) => (
  <Provider store={store}>
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  </Provider>
)

test('blocks that fail stop no other, and those that pass their failure on are logged by their place', async () => {
  const items = [{code: 'ugc2', title: 'О себе'}]
  const logError = jest.spyOn(logger, 'error').mockReturnValue()
  jest.mocked(fetchKeApiV2).mockImplementation(async (...[method]) => {
    if (method !== 'getProfileAboutScreen') throw new Error('Broken')
    return {data: {items}}
  })

  const {result} = renderHook(useEntireProfileData, {wrapper})
  expect(result.current.isLoading).toBe(true)
  await waitFor(() => expect(result.current.isLoading).toBe(false))

  expect(getDefaultStore().get(getGeneralInfoScreenItems)).toEqual(items)
  const blocks = logError.mock.calls.filter(([, text]) => text?.endsWith('some profile block'))
  expect(blocks).toMatchObject([
    [{msgData: {index: 2}}, expect.any(String)],
    [{msgData: {index: 4}}, expect.any(String)],
  ])
})
