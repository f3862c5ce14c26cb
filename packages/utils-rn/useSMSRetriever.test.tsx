/*
 * Runs the SMS hook against a recording platform, which keeps the calls made to it and gives the
 * answers set with `tellAnswer`; `receiveSms` plays an arriving message. The tests follow the
 * hook's cycle: it listens once initialization has ended, stops at a code or a failure, then
 * starts again by itself after a code but waits for `reset` after a failure. They rely on the
 * Android branch, since elsewhere the hook settles on an error.
 */
import {act, render, renderHook, waitFor} from '@testing-library/react'
import {memo} from 'react'
import {recordedCalls, tellAnswer} from '~/platform/recorder'
import {smsRetriever} from '~/platform/smsRetriever'
import {receiveSms} from '~/platform/smsRetriever/recordingRetriever'
import {quietConsole} from '~/scripts/jest/quietConsole'
import {useSMSRetriever} from './useSMSRetriever'

const lastOperation = () => recordedCalls('smsRetriever').at(-1)?.operation

const Listener = memo(function Listener(callbacks: {onSuccess(code: string): void}) {
  useSMSRetriever(callbacks)
  return null
})

beforeEach(() => {
  quietConsole()
  tellAnswer('smsRetriever', 'getAppHash', 'hash')
  tellAnswer('smsRetriever', 'startListener', undefined)
})

test('it listens again after each code, tells the newest callback, and stops with its screen', async () => {
  const [first, second] = [jest.fn(), jest.fn()]
  const {result, rerender, unmount} = renderHook(onSuccess => useSMSRetriever({onSuccess}), {
    initialProps: first,
  })
  await waitFor(() => expect(result.current).toMatchObject({appHash: 'hash', isListening: true}))

  // The code sets `isListening` to false, and the effect that starts the listener again runs
  // within this async `act`, so the second code finds the hook listening.
  await act(async () => receiveSms('1111'))
  rerender(second)
  await act(async () => receiveSms('2222'))
  expect([first.mock.calls, second.mock.calls]).toEqual([[['1111']], [['2222']]])

  unmount()
  expect(lastOperation()).toBe('stopListener')
})

test('inside a memo component the newest callback gets the code as well', async () => {
  const [first, second] = [jest.fn(), jest.fn()]
  const {rerender} = render(<Listener onSuccess={first} />)
  await act(async () => rerender(<Listener onSuccess={second} />))
  await act(async () => receiveSms('1111'))
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [['1111']]])
})

test('after a failure it stays deaf until it is reset', async () => {
  const subscribe = jest.spyOn(smsRetriever, 'onError')
  const {result} = renderHook(() => useSMSRetriever())
  await waitFor(() => expect(result.current.isListening).toBe(true))

  // Takes the handler that the hook registered from the spy and calls it directly. The stored
  // error makes `isReady` false, which holds back the effect that would listen again.
  await act(async () => subscribe.mock.lastCall?.[0]({type: 'TIMEOUT', message: 'No SMS came'}))
  expect(result.current).toMatchObject({error: 'TIMEOUT: No SMS came', isListening: false, isReady: false})

  // `reset` goes through `stopListening`, which clears the error. That makes `isReady` true, so
  // the effect starts the listener and the last recorded call is the start, not the stop.
  await act(async () => result.current.reset())
  expect(result.current).toMatchObject({hasError: false, isListening: true})
  expect(lastOperation()).toBe('startListener')
})

test.each([
  ['getAppHash', 'Initialization failed: Error: No services'],
  ['startListener', 'SMS retrieval failed: Error: No services'],
])('a failure of %s is kept, and not tried again and again', async (operation, error) => {
  tellAnswer('smsRetriever', operation, new Error('No services'))
  // Calls recorded before this render are left out of the count.
  const before = recordedCalls('smsRetriever').length
  const {result} = renderHook(() => useSMSRetriever())
  await waitFor(() => expect(result.current).toMatchObject({error, isListening: false}))
  expect(
    recordedCalls('smsRetriever')
      .slice(before)
      .filter(call => call.operation === operation),
  ).toHaveLength(1)
})
