/*
 * Runs `baseFetcher` on a real query client with a mocked request. Its steps share one cache, so
 * their order matters: a failure, a first answer, the same answer an hour later, and a new one
 * after the logger's queries are invalidated.
 */
import {QueryClient} from '@tanstack/react-query'
import {invalidateLoggerQueries} from '@vandro/ke-logger'
import {setLoggerQueryCache} from '@vandro/ke-logger/loggerQueries'
import {setAppSources} from '../appSources'
import {baseFetcher} from './logFetchers'

const mockAsk = jest.fn()
// Jest lifts this call above the imports, and lets the factory name an outer variable only because
// of its `mock` prefix.
jest.mock('@vandro/network/gql/gqlRequest', () => ({gqlRequest: () => mockAsk}))

const city = (_id: string) => ({geoIpInfo: {gity: {_id, uId: 'rus'}}})

test('a record goes without a city that is not known; a known one holds until the log-out', async () => {
  jest.useFakeTimers()
  const queryClient = new QueryClient()
  const cityOfNextRecord = async () => (await baseFetcher({queryClient})).geo.name
  setLoggerQueryCache(queryClient)
  setAppSources({getProfileId: () => 'marina'})

  // A failure leaves no data in the cache, so the next record asks again. `toEqual` skips
  // undefined fields, which is why `geo: {}` matches.
  mockAsk.mockRejectedValue(new Error('Network request failed'))
  expect(await baseFetcher({queryClient})).toEqual({
    user: {id: 'marina', roles: ['Profile']},
    geo: {},
    zelko: {prep: {id: 'marina'}},
  })

  mockAsk.mockResolvedValue(city('msk'))
  expect(await cityOfNextRecord()).toBe('msk')
  mockAsk.mockResolvedValue(city('spb'))
  // An hour outlasts React Query's default cache time, so 'msk' here depends on the fetcher's
  // infinite limits.
  jest.advanceTimersByTime(60 * 60 * 1000)
  expect(await cityOfNextRecord()).toBe('msk')
  invalidateLoggerQueries()
  expect(await cityOfNextRecord()).toBe('spb')
})
