import {fireEvent, render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {WheelDropDown} from './WheelDropDown'

interface LibraryProps {
  onValueChange(value: string): void
}

/** The system's wheel tells only of an option to which it was turned. */
let mockTurn: LibraryProps['onValueChange']
jest.mock('@react-native-picker/picker', () => {
  const Picker = ({onValueChange}: LibraryProps) => {
    mockTurn = onValueChange
    return null
  }
  Picker.Item = () => null
  return {Picker}
})

const options = [
  {label: 'час', value: '1'},
  {label: 'урок', value: '2'},
]

test.each([
  ['nothing chosen yet: the option on which the wheel stands', '0', undefined, ['1']],
  ['another option', '0', '2', ['2']],
  ['a chosen option that is kept', '2', undefined, []],
])('%s', (_, chosen, turnedTo, told) => {
  const onChange = jest.fn()
  const wheel = (selected: string) => (
    <WheelDropDown options={options} selected={selected} onChange={onChange}>
      <Text>единица</Text>
    </WheelDropDown>
  )
  const {rerender} = render(wheel(chosen))
  fireEvent.click(screen.getByText('единица'))
  if (turnedTo) {
    mockTurn(turnedTo)
    rerender(wheel(turnedTo))
  }
  fireEvent.click(screen.getByText('Готово'))
  expect(onChange.mock.calls.flat()).toEqual(told)
})
