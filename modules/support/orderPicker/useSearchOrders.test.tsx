/*
 * Runs the hook against a real query client, with only the request and the alert replaced. A test
 * queues the pages it needs on answer; once those are used up, each further request is rejected,
 * which is how the failed first load and the failed next page come about.
 */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {showAlert} from '~/shared/ui/uikit'
import {useSearchOrders} from './useSearchOrders'

jest.mock('@vandro/network/gql/gqlRequest')
jest.mock('~/shared/ui/uikit', () => ({showAlert: jest.fn()}))

/**
 * hasNext has to be true, or the hook's fetchNextPage would do nothing.
 */
const pageOf = (...ids: string[]) => ({
  prepLastViewedOrders: {edges: ids.map(id => ({order: {id}})), pageInfo: {hasNext: true, endCursor: 'end'}},
})

let client: QueryClient
const answer = jest.fn()

beforeEach(() => {
  // Without retries a rejection becomes the query's error at once. An infinite gcTime starts no
  // clean-up timer and keeps the failure cached after the unmount.
  client = new QueryClient({defaultOptions: {queries: {retry: false, gcTime: Infinity}}})
  answer.mockReset().mockRejectedValue(new Error('Broken'))
  // gqlRequest gives back the function that makes the request, and answer takes that function's
  // place.
  jest.mocked(gqlRequest).mockReturnValue(answer)
  jest.mocked(showAlert).mockClear()
})

const mount = ({search = '', isEnabled = true} = {}) =>
  renderHook(() => useSearchOrders('7', search, isEnabled), {
    wrapper: ({children}) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  })

// An order with the id '' is dropped by the hook, so the second page counts as having no rows.
// Spaces alone count as no search.
test.each([
  ['кран', ['1'], 'list'],
  ['кран', [''], 'emptySearch'],
  ['  ', [], 'empty'],
])('the search "%s" that finds %j shows the view %s', async (search, ids, view) => {
  answer.mockResolvedValueOnce(pageOf(...ids))
  const {result} = mount({search})
  expect(result.current.viewState).toBe('loading')
  await waitFor(() => expect(result.current.viewState).toBe(view))
})

test('a failed next page leaves the very same rows, so that the list does not ask for it again', async () => {
  answer.mockResolvedValueOnce(pageOf('1', '2'))
  const {result} = mount()
  await waitFor(() => expect(result.current.viewState).toBe('list'))
  const {orders} = result.current

  act(() => result.current.fetchNextPage())
  await waitFor(() => expect(showAlert).toHaveBeenCalled())
  expect(result.current.viewState).toBe('list')
  expect(result.current.orders).toBe(orders)
})

test('a failure is told once, and not again when the chat is next opened', async () => {
  const {result, unmount} = mount()
  await waitFor(() => expect(result.current.viewState).toBe('error'))
  unmount()
  // The client still holds the failure, but this disabled mount fetches nothing, so
  // isFetchedAfterMount stays false.
  mount({isEnabled: false})

  expect(showAlert).toHaveBeenCalledTimes(1)
})
