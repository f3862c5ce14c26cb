/*
 * Covers how `BoxBrick` shares a tap between its header and its control, and when a toggle is
 * drawn as a switch.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '../testing/renderInKit'
import {BoxBrick} from './BoxBrick'

// The title lies in the header, which gets no handler when the control is a toggle: hence 0 calls
// there.
it.each([
  [undefined, 1],
  ['add', 1],
  ['toggle', 0],
] as const)('with the control %s a tap on the title makes %i calls', (buttonType, calls) => {
  const onButtonPress = jest.fn()
  renderInKit(<BoxBrick title="Выезд" buttonType={buttonType} toggleValue onButtonPress={onButtonPress} />)
  fireEvent.click(screen.getByText('Выезд'))
  expect(onButtonPress).toHaveBeenCalledTimes(calls)
})

// `false` is a value like any other; only `undefined` takes the switch away.
it.each([
  [false, true],
  [undefined, false],
])('a toggle of value %s is a switch: %s', (toggleValue, isSwitch) => {
  renderInKit(
    <BoxBrick title="Выезд" buttonType="toggle" toggleValue={toggleValue} onButtonPress={() => {}} />,
  )
  expect(screen.queryByRole('switch') !== null).toBe(isSwitch)
})
