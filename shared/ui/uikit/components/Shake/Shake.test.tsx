/*
 * Runs Shake on fake timers and checks when it vibrates and whom it tells.
 */
import {act} from '@testing-library/react'
import {recordedCalls} from '~/platform/recorder'
import {renderInKit} from '../../testing/renderInKit'
import {Shake} from './Shake'

/**
 * The recorder may already hold calls, so the test compares this count with an earlier one.
 */
const vibrations = () => recordedCalls('haptics').length
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => jest.useFakeTimers())

it('shakes once for each change to true, and tells the latest callback', async () => {
  const [first, latest] = [jest.fn(), jest.fn()]
  const before = vibrations()
  const {rerender} = renderInKit(<Shake needShake onShakeComplete={first} />)
  // `needShake` stays true, so the new callback must not start a second shake, yet it is the one
  // told.
  rerender(<Shake needShake onShakeComplete={latest} />)
  await pass(1000)
  expect([vibrations() - before, first.mock.calls.length, latest.mock.calls.length]).toEqual([1, 0, 1])

  rerender(<Shake needShake={false} onShakeComplete={latest} />)
  rerender(<Shake needShake withVibro={false} onShakeComplete={latest} />)
  await pass(1000)
  expect([vibrations() - before, latest.mock.calls.length]).toEqual([1, 2])
})

it('waits the delay before it tells', async () => {
  const onShakeComplete = jest.fn()
  renderInKit(<Shake needShake shakeCompleteDelay={1000} onShakeComplete={onShakeComplete} />)
  // React holds updates made inside `act` until it ends, so the delay starts at 450 and runs out
  // at 1450, between the checks at 1300 and 1600.
  await pass(450)
  await pass(850)
  expect(onShakeComplete).not.toHaveBeenCalled()
  await pass(300)
  expect(onShakeComplete).toHaveBeenCalledTimes(1)
})

it.each([100, 800])('tells nothing when it is gone after %i ms', async ms => {
  const onShakeComplete = jest.fn()
  const {unmount} = renderInKit(
    <Shake needShake shakeCompleteDelay={1000} onShakeComplete={onShakeComplete} />,
  )
  // By 800 ms the shake is over and the delay is pending, which the unmount has to cancel.
  await pass(ms)
  unmount()
  await pass(2000)
  expect(onShakeComplete).not.toHaveBeenCalled()
})
