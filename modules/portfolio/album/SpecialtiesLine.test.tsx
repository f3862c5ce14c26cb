/*
 * Checks the services line on both sides of its limit and after a tap on the toggle. It compares
 * the container's whole text, so the toggle's label follows the last name without a space.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {SpecialtiesLine} from './SpecialtiesLine'

// The gesture library's touchable takes no synthetic clicks.
jest.mock('react-native-gesture-handler', () => ({
  ...jest.requireActual('react-native-gesture-handler'),
  TouchableOpacity: jest.requireActual('react-native').TouchableOpacity,
}))

test('six names are shown whole; of seven the last waits for "Смотреть ещё"', () => {
  // Spreading the string makes each letter a name, here six of them.
  const {container, rerender} = renderInKit(<SpecialtiesLine specialties={[...'абвгде']} />)
  expect(container.textContent).toBe('а • б • в • г • д • е')

  rerender(<SpecialtiesLine specialties={[...'абвгдеж']} />)
  expect(container.textContent).toBe('а • б • в • г • д • е • ...Смотреть ещё')
  fireEvent.click(screen.getByText('Смотреть ещё'))
  expect(container.textContent).toBe('а • б • в • г • д • е • жСкрыть')
})
