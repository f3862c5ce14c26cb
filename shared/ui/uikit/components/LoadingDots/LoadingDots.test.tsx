/*
 * Moves fake time through the dots' cycle and counts the lit ones by their computed colour.
 */
import {act, screen} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {LoadingDots} from './LoadingDots'

const dots = (disabled: boolean) => <LoadingDots color="g600" offColor="g100" disabled={disabled} />

async function litAfter(ms: number) {
  await act(() => jest.advanceTimersByTimeAsync(ms))
  return screen.getAllByText('.').filter(dot => getComputedStyle(dot).color === 'rgb(0, 0, 0)').length
}

it('lights the dots one by one, and goes on from where it was held', async () => {
  jest.useFakeTimers()
  const {rerender} = renderInKit(dots(false))
  // Steps fall at 300 and 600 ms, so the looks at 100, 400 and 700 ms find 0, 1 and 2.
  expect([await litAfter(100), await litAfter(300), await litAfter(300)]).toEqual([0, 1, 2])
  rerender(dots(true))
  // Three steps pass while the dots are held, and none counts.
  expect(await litAfter(900)).toBe(2)
  rerender(dots(false))
  expect([await litAfter(300), await litAfter(300)]).toEqual([3, 0])
})
