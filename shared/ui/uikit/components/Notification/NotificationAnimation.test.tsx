/*
 * Starts exits through the component's ref and records in `told` how each promise settles.
 * `mockFrame` decides what `measure` finds: null for content that is off screen, a frame for
 * content that is on it.
 */
import {act} from '@testing-library/react'
import {createRef} from 'react'
import {renderInKit} from '../../testing/renderInKit'
import {NotificationAnimation, type NotificationAnimationRef} from './NotificationAnimation'

// Under Jest the engine measures nothing.
let mockFrame: object | null = null
// Jest lifts this call above the imports and lets its factory use an outer variable only if the
// name begins with `mock`.
jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  ...jest.requireActual('react-native-reanimated'),
  measure: () => mockFrame,
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

test('an exit fails off screen, ends early when a second one replaces it, and else after a second', async () => {
  const ref = createRef<NotificationAnimationRef>()
  const told: string[] = []
  const exit = (name: string) =>
    ref.current?.runExitAnimation().then(
      () => told.push(`${name} ended`),
      () => told.push(`${name} failed`),
    )
  // jsdom lays nothing out and reports a height of 0, which would leave the exit no distance to
  // cover.
  jest.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(915)
  window.dispatchEvent(new Event('resize'))
  renderInKit(<NotificationAnimation ref={ref} />)

  void exit('unseen')
  await pass(50)
  mockFrame = {width: 400, height: 80}
  void exit('first')
  await pass(500)
  expect(told).toEqual(['unseen failed'])
  void exit('second')
  // The second exit has now used 900 ms of its own second, though 1400 ms have passed since the
  // first one began.
  await pass(900)
  expect(told).toEqual(['unseen failed', 'first ended'])
  await pass(200)
  expect(told).toContain('second ended')
})
