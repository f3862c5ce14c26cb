/*
 * Runs the same moves through the browser's and the phone's `GlidingRow`, and reads from each how
 * far from its own place the row is drawn. The test page computes no layout, so both ways of
 * measuring are made to answer with the row's `top` style.
 */
import {act, render, screen} from '@testing-library/react'
import {Animated, UIManager} from 'react-native'
import type {GlidingRow as Contract, LayoutAnimation} from './contract'

interface Driver {
  layoutAnimation: LayoutAnimation
  GlidingRow: Contract
}

const topOf = (element: HTMLElement) => Number.parseFloat(element.style.top) || 0
const animate = jest.fn()

/** An animation that stays where it begins. */
const HELD = {start() {}, stop() {}, reset() {}}

// The fake clock moves `Date.now` too, by which `useGlide` decides whether a change came in time.
beforeAll(() => jest.useFakeTimers())

beforeEach(() => {
  animate.mockClear()
  // A held animation leaves the phone's row at its starting offset, where the style can be read.
  jest.spyOn(Animated, 'timing').mockReturnValue(HELD)
  HTMLElement.prototype.animate = animate
  jest.spyOn(HTMLElement.prototype, 'offsetTop', 'get').mockImplementation(function (this: HTMLElement) {
    return topOf(this)
  })
  jest
    .spyOn(UIManager, 'measure')
    .mockImplementation((view, tell) => tell(0, topOf(view as unknown as HTMLElement), 400, 100, 0, 0))
})

/** Where the row is drawn just now, beside its own place. */
const offsets = {
  // The first keyframe of the latest glide holds the offset; with no glide yet it counts as 0.
  browser: () => Number(/-?\d+/.exec(String(animate.mock.lastCall?.[0].transform[0]))?.[0] ?? 0),
  phone: () => Number(/translateY\((-?[\d.]+)/.exec(screen.getByTestId('row').style.transform)?.[1] ?? 0),
}

test.each([
  ['browser', './index.web.tsx'],
  ['phone', './index.tsx'],
] as const)(
  'on a %s a row glides from its last place, unless the change came late or was another item',
  (place, file) => {
    const {layoutAnimation, GlidingRow} = jest.requireActual<Driver>(file)
    const row = (top: number, index = 0) => (
      <GlidingRow testID="row" index={index} style={{position: 'absolute', top}} />
    )
    const {rerender} = render(row(500))
    act(() => layoutAnimation.animateNext())
    // 6000 ms is past the 5000 ms in which a move still counts, so the step from 500 to 400
    // doesn't glide.
    act(() => jest.advanceTimersByTime(6000))
    rerender(row(400))
    expect(offsets[place]()).toBe(0)

    act(() => layoutAnimation.animateNext())
    rerender(row(900, 1))
    expect(offsets[place]()).toBe(0)
    // The row noted 900 for item 1 in the draw before, and the time still runs, so it starts 900 -
    // 600 = 300 below its new place.
    rerender(row(600, 1))
    expect(offsets[place]()).toBe(300)
  },
)
