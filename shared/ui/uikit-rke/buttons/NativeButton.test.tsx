/*
 * Checks which presses a button reports and which colour it shows while held down. Fake timers
 * serve the whole module, so time moves only when a test advances it.
 */
import {act, fireEvent, render, screen} from '@testing-library/react'
import {NativeButton} from './NativeButton'

jest.useFakeTimers()

test.each([
  ['loading', 1, {isLoading: true}],
  ['disabled', 0, {disabled: true}],
])('a press of a %s button is reported %i times', (_, reports, props) => {
  const onPress = jest.fn()
  render(<NativeButton {...props} text="Оплатить" onPress={onPress} />)
  fireEvent.click(screen.getByText('Оплатить'))
  expect(onPress).toHaveBeenCalledTimes(reports)
})

// Each row gives the props and the colour expected; an empty background string counts as none.
test.each([
  ['its own fill, darkened', {}, 'rgb(0, 0, 0)'],
  ['the last background of its styles, darkened', {secondary: true}, 'rgb(198, 199, 200)'],
  ['red without a usable background', {style: {backgroundColor: ''}}, 'rgb(250, 42, 72)'],
  ['the given colour', {effectColor: '#010203'}, 'rgb(1, 2, 3)'],
])('a pressed button shows %s', (_, props, color) => {
  render(<NativeButton {...props} testID="button" />)
  const button = screen.getByTestId('button')
  fireEvent.mouseDown(button, {button: 0, buttons: 1})
  act(() => jest.advanceTimersByTime(100))
  // The colour is read from the first child if there is one, else from the button.
  expect(getComputedStyle(button.firstElementChild ?? button).backgroundColor).toBe(color)
  // Ends the press, so that none is left held when the row is done.
  fireEvent.mouseUp(button)
})
