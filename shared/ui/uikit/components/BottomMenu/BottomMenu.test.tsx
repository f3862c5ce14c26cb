/*
 * Checks which callbacks run when rows and the back button are pressed.
 */
import {fireEvent, screen} from '@testing-library/react'
import {backHand} from '~/platform/back/index.web'
import {renderInKit} from '../../testing/renderInKit'
import {BottomMenu, MENU_ITEM_LOCATOR} from './BottomMenu'

// The test itself never moves this clock, so `onClose` has to come without waiting for a timer.
beforeAll(() => jest.useFakeTimers())
afterAll(() => jest.useRealTimers())

test('a row only does its action, and the back button asks to close at once', () => {
  const told: string[] = []
  const items = [
    {id: 1, title: 'Изменить', onPress: () => told.push('edit')},
    {id: 2, title: 'Удалить', testID: 'remove', onPress: () => told.push('remove')},
  ]
  renderInKit(<BottomMenu isVisible items={items} onClose={() => told.push('close')} />)

  // `getByTestId` throws on several matches; the default locator works here because the other row
  // has its own `testID`.
  fireEvent.click(screen.getByTestId(MENU_ITEM_LOCATOR))
  fireEvent.click(screen.getByTestId('remove'))
  backHand.back()
  expect(told).toEqual(['edit', 'remove', 'close'])
})
