/*
 * Checks that a button beneath a sheet ignores a press that follows closely on the one that hid
 * the sheet. Fake timers set the distance between the presses.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {Button} from '../Button/Button'
import {MicroBottomSheetAsModal} from './MicroBottomSheetAsModal'
import {useModalSheet} from './useModalSheet'

function SheetOverPayButton({pay}: {pay: () => void}) {
  const sheet = useModalSheet()
  return (
    <>
      <Button testID="open" onPress={sheet.open} />
      <Button testID="pay" onPress={pay} />
      <MicroBottomSheetAsModal {...sheet.props} type="contentHeight" modalMode="modal">
        <Button testID="save" onPress={sheet.hide} />
      </MicroBottomSheetAsModal>
    </>
  )
}

test('the second tap on a button that has closed a sheet does not pay with the button beneath', () => {
  jest.useFakeTimers()
  const pay = jest.fn()
  renderInKit(<SheetOverPayButton pay={pay} />)
  jest.advanceTimersByTime(1000)
  fireEvent.click(screen.getByTestId('open'))
  jest.advanceTimersByTime(1000)
  fireEvent.click(screen.getByTestId('save'))
  jest.advanceTimersByTime(300)
  fireEvent.click(screen.getByTestId('pay'))
  expect(pay).not.toHaveBeenCalled()

  // It is now 1300 ms since the sheet was hidden. One call in total shows that the press at 300 ms
  // was dropped, not delayed, and that the button works again.
  jest.advanceTimersByTime(1000)
  fireEvent.click(screen.getByTestId('pay'))
  expect(pay).toHaveBeenCalledTimes(1)
})
