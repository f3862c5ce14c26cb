/*
 * Runs the notice's handlers against a fake gateway and checks that simultaneous presses send one
 * action, without blocking later presses.
 */
import {QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook} from '@testing-library/react'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import type {PropsWithChildren} from 'react'
import {fakeGateway} from '~/entities/payment/testing/renderOffer'
import {useNoticeWithActionBlock} from './useNoticeWithActionBlock'

function wrapper({children}: PropsWithChildren) {
  return <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>
}

// The cache is shared by the whole module, so what one test leaves there would reach the next.
afterEach(() => queryCache.clear())

test('of presses that come together only the first acts, and a later one acts again', async () => {
  const server = jest.fn((_variables?: object) => ({}))
  fakeGateway({ProcessKeProfileHeadInfoNoticeAction: server})
  const notice = {
    noticeId: 'AVATAR_AI',
    prepId: '1',
    confirmActionId: 'CONFIRM',
    cancelActionId: 'CANCEL',
  } as const
  const {result} = renderHook(() => useNoticeWithActionBlock(notice), {wrapper})

  // Both handlers come from the same render, so the guard has to work without a new render in
  // between.
  const {confirmHandler, cancelHandler} = result.current
  await act(() => Promise.all([cancelHandler(), cancelHandler(), confirmHandler()]))
  // For arrays toMatchObject compares the length too, so this also proves that there was no second
  // call.
  expect(server.mock.calls).toMatchObject([[{actionId: 'CANCEL'}]])

  await act(() => result.current.confirmHandler())
  expect(server.mock.calls[1]).toMatchObject([{actionId: 'CONFIRM'}])
})
