/*
 * Renders the provider over a fake socket and follows, on fake timers, when its status turns to
 * opened and whether a timeout is reported. The mocked connect hands out the link and plays the
 * server through onOpen and onFailure; the code between it and the hook is real.
 */
import {act, renderHook} from '@testing-library/react'
import type {ComponentProps, PropsWithChildren} from 'react'
import {socket} from '~/platform/socket'
import {RtpConnectionProvider, useRtpConnectionSelector} from './RtpConnectionProvider'

jest.mock('~/platform/socket', () => ({socket: {connect: jest.fn()}}))

/**
 * The returned close becomes the effect's cleanup, which is how unmounting closes the link.
 */
const onAccountChanged: ComponentProps<typeof RtpConnectionProvider>['onAccountChanged'] = (open, close) => {
  void open()
  return close
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

// The timer runs out at 30,000 ms: an opening at 29,000 clears it in time, while one at 31,000
// comes after it has fired once and still counts as opened.
test.each([
  ['opens at once', 0, false, 0],
  ['opens after a failed attempt', 29_000, true, 0],
  ['opens too late', 31_000, true, 1],
])('a connection that %s', async (_how, opensAt, failsFirst, timeouts) => {
  let isOpen = false
  const close = jest.fn()
  jest.mocked(socket.connect).mockImplementation(({onOpen, onFailure}) => {
    if (failsFirst) onFailure(new Error('Offline'), false)
    setTimeout(() => {
      isOpen = true
      onOpen()
    }, opensAt)
    return {isOpen: () => isOpen, emit: jest.fn(), ask: jest.fn(), close}
  })
  const onConnectionTimeout = jest.fn()
  const wrapper = (props: PropsWithChildren) => (
    <RtpConnectionProvider
      {...props}
      onAccountChanged={onAccountChanged}
      onConnectionTimeout={onConnectionTimeout}
    />
  )

  const {result, unmount} = renderHook(() => useRtpConnectionSelector(({isOpened}) => isOpened), {wrapper})
  expect(result.current).toBe(false)
  await pass(90_000)
  expect(result.current).toBe(true)
  expect(onConnectionTimeout).toHaveBeenCalledTimes(timeouts)

  unmount()
  expect(close).toHaveBeenCalledTimes(1)
})
