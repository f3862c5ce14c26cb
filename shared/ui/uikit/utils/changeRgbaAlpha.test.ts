/*
 * Covers one colour that gets a new alpha and three spellings that come back as they were.
 */
import {changeRgbaAlpha} from './changeRgbaAlpha'

test.each([
  ['rgba(24, 24, 24, 1)', 'rgba(24, 24, 24, 0.3)'],
  ['rgba(1,2,3,0.5)', 'rgba(1,2,3,0.5)'],
  ['rgb(1, 2, 3)', 'rgb(1, 2, 3)'],
  ['#FFFFFF', '#FFFFFF'],
])('%s at 0.3 is %s', (color, expected) => {
  expect(changeRgbaAlpha(color, 0.3)).toBe(expected)
})
