/*
 * Checks the iOS variant of the sheet through the menu it puts on the page.
 */
import {fireEvent, render, screen} from '@testing-library/react'
import {BottomSheet} from './BottomSheet'

// `BottomSheet` picks its variant when its module loads, so the platform has to be faked before
// that; Jest hoists this call above the imports.
jest.mock('@vandro/utils-rn', () => ({
  ...jest.requireActual('@vandro/utils-rn'),
  IS_IOS: true,
  IS_ANDROID: false,
}))

test('on iOS the system sheet opens once for each showing, with the items it had then and a way out', () => {
  const onCancel = jest.fn()
  const sheet = (isVisible: boolean, title: string) => (
    <BottomSheet isVisible={isVisible} items={[{title}]} onCancel={onCancel} />
  )
  const options = () => screen.queryAllByRole('menuitem').map(option => option.textContent)

  const {rerender} = render(sheet(true, 'Позвонить'))
  // Still visible, so the open menu keeps its first items.
  rerender(sheet(true, 'Написать'))
  expect(options()).toEqual(['Позвонить', 'Закрыть'])
  fireEvent.click(screen.getByText('Закрыть'))
  expect([options(), onCancel.mock.calls.length]).toEqual([[], 1])

  // Only going through false makes the next true open it again.
  rerender(sheet(false, 'Написать'))
  rerender(sheet(true, 'Написать'))
  expect(options()).toEqual(['Написать', 'Закрыть'])
})
