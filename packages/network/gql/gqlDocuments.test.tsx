/*
 * Runs the hooks made by gqlQuery against a mocked httpFetch, so the code between hook and
 * transport is the real one. Answers are queued before a hook is drawn, and what was sent is read
 * back from the mock's calls.
 */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {noop} from '@vandro/utils'
import type {PropsWithChildren} from 'react'
import {httpFetch} from '~/platform/http'
import {setNativeTokenService} from '../session/tokenStorage'
import {gqlQuery} from './gqlDocuments'
import {setOnAccessDenied} from './gqlRequest'

jest.mock('~/platform/http', () => ({httpFetch: jest.fn()}))

type Numbers = {page: {next: string | null}}
const [, useNumbers, useInfiniteNumbers] = gqlQuery<Numbers, {size: number; cursor?: string}>(
  'Numbers',
  'query Numbers { page { next } }',
)

const server = jest.mocked(httpFetch)
/**
 * Each body serves one request, in the order given.
 */
const answers = (...bodies: unknown[]) => {
  for (const body of bodies) server.mockResolvedValueOnce(new Response(JSON.stringify(body)))
}
const sentVariables = () => server.mock.calls.map(([, init]) => JSON.parse(String(init?.body)).variables)

/**
 * With retries on, a failed query would ask again, with no answer left in the queue, before its
 * error showed.
 */
const cache = new QueryClient({defaultOptions: {queries: {retry: false}}})
const wrapper = ({children}: PropsWithChildren) => (
  <QueryClientProvider client={cache}>{children}</QueryClientProvider>
)

// The reset also drops answers that a test left in the queue, and an emptied cache makes the next
// test send its own requests.
beforeEach(() => {
  server.mockReset()
  cache.clear()
})

test('a page parameter wins over the variables', async () => {
  answers({data: {page: {next: 'b'}}}, {data: {page: {next: null}}})
  const {result} = renderHook(
    () =>
      useInfiniteNumbers(
        {size: 10, cursor: 'a'},
        {
          initialPageParam: undefined,
          getNextPageParam: ({page}) => (page.next ? {cursor: page.next} : undefined),
        },
      ),
    {wrapper},
  )
  // The first answer names 'b' as next, so getNextPageParam gives {cursor: 'b'}. The second
  // request then replaces cursor 'a' and keeps size 10.
  await waitFor(() => expect(result.current.hasNextPage).toBe(true))
  await act(() => result.current.fetchNextPage())

  expect(sentVariables()).toEqual([
    {size: 10, cursor: 'a'},
    {size: 10, cursor: 'b'},
  ])
})

test('an answer with errors fails although data came with it, and a denied one tells the app', async () => {
  // A token has to be there: gqlRequest turns a denial without one into a LoggedOutError and
  // doesn't call the hook.
  setNativeTokenService({getNativeToken: () => 'refused', setNativeToken: noop, deleteNativeToken: noop})
  const onAccessDenied = jest.fn()
  setOnAccessDenied(onAccessDenied)
  answers({data: {page: {next: null}}, errors: [{message: 'Access denied'}]})

  const {result} = renderHook(() => useNumbers({size: 10}), {wrapper})
  await waitFor(() => expect(result.current.error).toMatchObject({name: 'GqlError'}))

  expect(result.current.data).toBeUndefined()
  expect(onAccessDenied).toHaveBeenCalledTimes(1)
})
