/*
 * Drags a finger over a list and counts the refreshes. Each row gives the way of the finger, how
 * far the list is scrolled, and the count expected.
 */
import {fireEvent, render, screen} from '@testing-library/react'
import {ScrollView, Text} from 'react-native'
import {PullToRefresh} from '.'

function touchAt(clientX: number, clientY: number) {
  const touches = [{identifier: 1, clientX, clientY}]
  return {touches, changedTouches: touches}
}

function drag(element: HTMLElement, {x = 0, y = 0}) {
  fireEvent.touchStart(element, touchAt(100, 100))
  // The first small step settles the direction: 20 across against 15 down ends the pull for good.
  // Downwards, 150 becomes a distance of 75, beyond the 60 needed, while 60 becomes only 30.
  for (const part of [0.1, 0.5, 1]) fireEvent.touchMove(element, touchAt(100 + x * part, 100 + y * part))
  fireEvent.touchEnd(element, {...touchAt(100 + x, 100 + y), touches: []})
}

test.each([
  ['down from the top', {y: 150}, 0, 1],
  ['not far enough', {y: 60}, 0, 0],
  ['up', {y: -150}, 0, 0],
  ['to the side, with a drift', {x: -200, y: 150}, 0, 0],
  ['down from the middle', {y: 150}, 300, 0],
])('a list pulled %s', (_how, way, scrollTop, refreshes) => {
  const onRefresh = jest.fn()
  render(
    <ScrollView testID="board" refreshControl={<PullToRefresh refreshing={false} onRefresh={onRefresh} />}>
      <Text>Заказ</Text>
    </ScrollView>,
  )
  screen.getByTestId('board').scrollTop = scrollTop
  drag(screen.getByText('Заказ'), way)
  expect(onRefresh).toHaveBeenCalledTimes(refreshes)
})
