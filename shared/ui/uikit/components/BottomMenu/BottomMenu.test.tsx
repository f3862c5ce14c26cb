import {act, fireEvent, screen} from '@testing-library/react'
import {useState} from 'react'
import {backHand} from '~/platform/back/index.web'
import {renderInKit} from '../../testing/renderInKit'
import {Button} from '../Button/Button'
import {BottomMenu, MENU_ITEM_LOCATOR} from './BottomMenu'

beforeAll(() => jest.useFakeTimers())
afterAll(() => jest.useRealTimers())

test('a row only does its action, and the back button asks to close at once', () => {
  const told: string[] = []
  const items = [
    {id: 1, title: 'Изменить', onPress: () => told.push('edit')},
    {id: 2, title: 'Удалить', testID: 'remove', onPress: () => told.push('remove')},
  ]
  renderInKit(<BottomMenu isVisible items={items} onClose={() => told.push('close')} />)

  fireEvent.click(screen.getByTestId(MENU_ITEM_LOCATOR))
  fireEvent.click(screen.getByTestId('remove'))
  backHand.back()
  expect(told).toEqual(['edit', 'remove', 'close'])
})

function MenuOverPayButton({rowCloses, pay}: {rowCloses: boolean; pay: () => void}) {
  const [isVisible, setIsVisible] = useState(true)
  const hide = () => setIsVisible(false)
  return (
    <>
      <Button testID="pay" onPress={pay} />
      <BottomMenu
        isVisible={isVisible}
        items={[{id: 1, title: 'Вывести деньги', onPress: () => rowCloses && hide()}]}
        onClose={hide}
      />
    </>
  )
}

test.each([
  ['dropped after a row that closed the menu', true, 0],
  ['taken after a row that left it open', false, 1],
])('a tap on the button beneath the menu, right after one on a row, is %s', (_what, rowCloses, paid) => {
  const pay = jest.fn()
  renderInKit(<MenuOverPayButton rowCloses={rowCloses} pay={pay} />)
  jest.advanceTimersByTime(1000)
  fireEvent.click(screen.getByTestId(MENU_ITEM_LOCATOR))
  if (!rowCloses) act(() => backHand.back())
  jest.advanceTimersByTime(200)
  fireEvent.click(screen.getByTestId('pay'))
  expect(pay).toHaveBeenCalledTimes(paid)

  jest.advanceTimersByTime(1000)
  fireEvent.click(screen.getByTestId('pay'))
  expect(pay).toHaveBeenCalledTimes(paid + 1)
})
