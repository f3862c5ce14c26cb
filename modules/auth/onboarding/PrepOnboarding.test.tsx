/*
 * Checks that a long press on the enter button still counts as a press.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {noop} from '@vandro/utils'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ENTER_BUTTON_LOCATOR, PrepOnboarding} from './PrepOnboarding'

test('a slow finger, or a quick one on a busy phone, gets to the sign-in by phone too', () => {
  jest.useFakeTimers()
  const goToPhoneAuth = jest.fn()
  renderInKit(
    <PrepOnboarding
      goToPhoneAuth={goToPhoneAuth}
      goToLoginAuth={noop}
      goToScan={noop}
      onSecondaryButtonClick={noop}
    />,
  )
  const button = screen.getByTestId(ENTER_BUTTON_LOCATOR)
  fireEvent.mouseDown(button, {buttons: 1})
  // Fake timers let the held second pass at once.
  act(() => jest.advanceTimersByTime(1000))
  fireEvent.mouseUp(button)
  fireEvent.click(button)

  // Once, not twice: releasing the button and the click after it must not both navigate.
  expect(goToPhoneAuth).toHaveBeenCalledTimes(1)
})
