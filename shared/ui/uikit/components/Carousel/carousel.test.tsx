/*
 * Checks the dots in two halves: the look of each for a given place, and the way the current dot's
 * position follows the slides.
 */
import {act, renderHook} from '@testing-library/react'
import {determineCircleParams} from './determineCircleParams'
import {useCurrentDot} from './useCurrentDot'

/**
 * Writes the seven dots as text: a dash for an empty one, brackets around the dark one, otherwise
 * the size.
 */
const row = (slidesNumber: number, currentSlide: number, currentSlideOnPosition: number) =>
  [0, 1, 2, 3, 4, 5, 6]
    .map(indexInArray =>
      determineCircleParams({indexInArray, slidesNumber, currentSlide, currentSlideOnPosition}),
    )
    .map(({size, empty, dark}) => (empty ? '-' : dark ? `[${size}]` : size))
    .join(' ')

it.each([
  [10, 0, 2, '- - [10] 10 10 10 8'],
  [10, 4, 4, '6 8 10 10 [10] 10 8'],
  [10, 8, 4, '6 8 10 10 [10] 8 -'],
  [10, 9, 4, '6 8 10 10 [10] - -'],
  [7, 4, 4, '6 8 10 10 [10] 10 8'],
  [5, 0, 2, '- - [10] 10 10 8 6'],
])('of %i slides, slide %i at position %i has the dots %s', (slides, slide, position, dots) => {
  expect(row(slides, slide, position)).toBe(dots)
})

// A jump from slide 0 to 5 still moves the dot by one, from 2 to 3, and marks 2. On to 7 it stays
// at 4, and 3 is marked.
it('moves the dot by one between its bounds, and marks for a moment where the slide came from', () => {
  jest.useFakeTimers()
  const {result, rerender} = renderHook(useCurrentDot, {initialProps: 0})
  const moves = [5, 6, 7, 6, 5, 4].map(slide => {
    rerender(slide)
    return [result.current.position, result.current.emboldened]
  })
  expect(moves).toEqual([
    [3, 2],
    [4, 3],
    [4, 3],
    [3, 4],
    [2, 3],
    [2, 3],
  ])

  act(() => jest.advanceTimersByTime(125))
  expect(result.current.emboldened).toBeUndefined()
})
