/*
 * Checks the menu's height, as rows of 48 plus the lines between them, and the shift of a bubble
 * at the edges of the window.
 */
import {calculateMenuHeight, calculateTransformValue} from './menuLayout'

const PLAIN = {}
const DESTRUCTIVE = {isDestructive: true}

test.each([
  [[], 0],
  [[PLAIN], 48],
  [[PLAIN, {isDestructive: false}], 2 * 48 + 1],
  [[DESTRUCTIVE, PLAIN], 2 * 48 + 4],
  [[PLAIN, PLAIN, PLAIN, DESTRUCTIVE], 4 * 48 + 6],
])('a menu of %j is %i high', (items, height) => {
  expect(calculateMenuHeight(items)).toBe(height)
})

/**
 * With these numbers a bubble, its menu, the reactions and the spacing take 364 points, so one at
 * 516 ends at 880, right above the bottom inset.
 */
const PHONE = {
  safeAreaTop: 40,
  safeAreaBottom: 20,
  windowHeight: 900,
  messageHeight: 100,
  menuHeight: 100,
}

test.each([
  ['just fits', {messageY: 516}, 0],
  ['is one point too low', {messageY: 517}, -1],
  ['is hidden under the top inset', {messageY: -30}, 70],
  ['is hidden there, and too high for its menu', {messageY: -30, messageHeight: 700}, -54],
  ['is hidden there, and leaves its menu less room', {messageY: -30, messageHeight: 626}, 20],
  ['lies in a window that is wider than high', {messageY: 100, windowHeight: 400}, -84],
])('a bubble that %s', (_case, place, shift) => {
  expect(calculateTransformValue({...PHONE, ...place})).toBe(shift)
})
