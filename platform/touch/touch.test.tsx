/*
 * Checks that a press reaches the ripple touchable through its one child, and that `disabled`
 * stops it.
 */
import {fireEvent, render, screen} from '@testing-library/react'
import {Text, View} from 'react-native'
import {RippleTouchable} from '.'

/**
 * Sends the events in a browser's order: button down, button up, click.
 */
function press(element: HTMLElement) {
  fireEvent.mouseDown(element, {button: 0, buttons: 1})
  fireEvent.mouseUp(element, {button: 0})
  fireEvent.click(element)
}

test('the ripple touchable takes a press in a browser, unless disabled', () => {
  const onPress = jest.fn()
  const row = (isDisabled: boolean) => (
    <RippleTouchable testID="row" disabled={isDisabled} onPress={onPress}>
      <View>
        <Text>Заказ</Text>
      </View>
    </RippleTouchable>
  )
  const {rerender} = render(row(false))
  press(screen.getByTestId('row'))
  // A press on the text inside has to bubble up to the row.
  press(screen.getByText('Заказ'))
  expect(onPress).toHaveBeenCalledTimes(2)

  rerender(row(true))
  press(screen.getByTestId('row'))
  expect(onPress).toHaveBeenCalledTimes(2)
})
