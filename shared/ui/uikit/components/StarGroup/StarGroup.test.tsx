/*
 * Checks how a mark becomes filled stars, then what a tap reports and when the extra stars appear.
 */
import {fireEvent, screen} from '@testing-library/react'
import {recordedCalls} from '~/platform/recorder'
import {renderInKit} from '../../testing/renderInKit'
import {getStars} from './marks'
import {StarGroup} from './StarGroup'

test.each([
  [undefined, 0, 'rgba(24, 24, 24, 0.1)'],
  ['0', 0, 'rgba(24, 24, 24, 0.1)'],
  ['3', 3, 'rgba(240, 103, 28, 1)'],
  ['3.5', 3, undefined],
  ['5+', 5, 'rgba(255, 184, 0, 1)'],
])('the mark %s fills %d stars, the first in %s', (value, count, color) => {
  // "3.5" still fills three stars, but has no colour of its own.
  const stars = getStars(value)
  expect([stars.filter(star => star.isFilled).length, stars[0]?.color]).toEqual([count, color])
})

test('a tap reports its star with a tick, and the extra stars go with "5+"', () => {
  const onChange = jest.fn()
  const {rerender} = renderInKit(<StarGroup value="5+" onChange={onChange} />)
  // The star is found by its accessible name, and its own mark is reported, not the held "5+".
  fireEvent.click(screen.getByRole('button', {name: '3'}))
  expect(onChange.mock.calls).toEqual([['3']])
  expect(recordedCalls('haptics')).toEqual([{operation: 'play', args: ['impactMedium']}])
  expect(screen.queryByTestId('rate_star_additional')).not.toBeNull()

  // The owner decides the value, so the extra stars go only with this new one.
  rerender(<StarGroup value="3" onChange={onChange} />)
  expect(screen.queryByTestId('rate_star_additional')).toBeNull()
})
