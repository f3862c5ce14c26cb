/*
 * Conditions that came out false, null or true may stand among texts, but make no text by
 * themselves; one element spoils the list.
 */
import {createElement, type ReactNode} from 'react'
import {isPlainText} from './isPlainText'

const icon = createElement('i')

test.each<[ReactNode, boolean]>([
  ['Заказы', true],
  [0, true],
  [['Заказы (', 3, ')'], true],
  [['Заказы', false, null, true], true],
  [['Заказы', icon], false],
  [icon, false],
  [[false, null], false],
  [undefined, false],
])('%j is plain text: %s', (node, expected) => {
  expect(isPlainText(node)).toBe(expected)
})
