/*
 * Checks on the native variant that a click on the content inside reaches `onPress` once, and not
 * at all when the control is disabled.
 */
import {fireEvent, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {renderInKit} from '../../testing/renderInKit'
import {TouchableScaleNative} from './TouchableScaleNative'

it.each([
  [false, 1],
  [true, 0],
])('with disabled %s a press makes %i calls', (disabled, calls) => {
  const onPress = jest.fn()
  renderInKit(
    <TouchableScaleNative disabled={disabled} onPress={onPress}>
      <Text>Шаблон</Text>
    </TouchableScaleNative>,
  )
  fireEvent.click(screen.getByText('Шаблон'))
  expect(onPress).toHaveBeenCalledTimes(calls)
})
