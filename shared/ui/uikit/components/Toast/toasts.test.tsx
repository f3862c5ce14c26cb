/*
 * Runs toasts through the real `ToastController` on a fake clock and checks when they hide, leave
 * and act. Where timing matters, the clock stops a millisecond before a change and then steps over
 * it. `show` and `pass` wrap their work in `act`, so what they change is drawn before the next
 * check.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {recordedCalls} from '~/platform/recorder'
import {renderInKit} from '../../testing/renderInKit'
import {ActionToastWithButton} from './ActionToastWithButton'
import {ActionToastWithCancel} from './ActionToastWithCancel'
import {ToastController} from './ToastController'
import {showToast} from './toastApi'

const show = (...toast: Parameters<typeof showToast>) => act(() => showToast(...toast))
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
const shownText = () => screen.queryByTestId('Toast')?.textContent
const statusBarStyle = () => recordedCalls('statusBar').at(-1)?.args[0]
/**
 * Equal to `SLIDE_DURATION` in `useToastSlide`, and must change with it.
 */
const SLIDE = 400

beforeEach(() => {
  jest.useFakeTimers()
  renderInKit(<ToastController />)
})

test('a toast colours the status bar, hides after three seconds and is gone after its slide', () => {
  show('Что-то пошло не так', {design: 'danger'})
  pass(2999)
  expect(statusBarStyle()).toMatchObject({barStyle: 'light-content', backgroundColor: '#F54A63'})

  pass(1)
  expect(statusBarStyle()).toEqual({})
  pass(SLIDE - 1)
  expect(shownText()).toBe('Что-то пошло не так')
  pass(1)
  expect(shownText()).toBeUndefined()
})

// Without a duration the second toast gets what is left of the first one's three seconds, 3000 -
// 2000 = 1000 ms. With one it starts a time of its own.
test.each([
  [undefined, 1000],
  [5000, 5000],
])('a second toast after two seconds with the duration %s stays for %i ms', (duration, stay) => {
  show('Первый')
  pass(2000)
  show('Второй', {duration})
  pass(stay - 1)
  // This ends 399 ms into the slide of 400, so the text is still there.
  pass(SLIDE)
  expect(shownText()).toBe('Второй')
  pass(SLIDE)
  expect(shownText()).toBeUndefined()
})

test('a toast shown while another slides out is not removed with it', () => {
  show('Первый')
  pass(3000)
  pass(SLIDE / 2)
  show('Второй')
  // The first toast's removal would have come 200 ms after the second was shown; the second one's
  // own three seconds aren't over yet.
  pass(2000)
  expect(shownText()).toBe('Второй')
})

// 3000 ms is when the first toast's time runs out, and 3400 ms is when its slide ends.
test.each([3000, 3000 + SLIDE])(
  'a toast that comes just when the last one ends, after %i ms, has a time and a content of its own',
  moment => {
    const onHideByTimeout = jest.fn()
    // No `act` here, since the second call comes from a timer that `pass` already runs inside one.
    const showAction = (text: string) =>
      showToast(<ActionToastWithCancel onHideByTimeout={onHideByTimeout}>{text}</ActionToastWithCancel>)
    act(() => showAction('Первый'))
    pass(moment - 1)
    // On a busy phone both happen before the next drawing.
    setTimeout(() => showAction('Второй'), 1)
    pass(1)
    expect(onHideByTimeout).toHaveBeenCalledTimes(1)
    pass(2999)
    expect(shownText()).toContain('Второй')
    pass(1)
    pass(SLIDE)
    expect(shownText()).toBeUndefined()
  },
)

test('a permanent, blocking toast stays until it is touched, and blocks until it is gone', () => {
  show('Нет соединения', {permanent: true, withBlocking: true})
  pass(60_000)
  const finger = {changedTouches: [{identifier: 0}], touches: []}
  fireEvent.touchStart(screen.getByText('Нет соединения'), finger)
  fireEvent.touchEnd(screen.getByText('Нет соединения'), finger)
  // The touch has only started the slide, and the layer stays for its length.
  expect(screen.queryByTestId('ToastBlockingLayer')).not.toBeNull()
  pass(SLIDE)
  expect(screen.queryByTestId('ToastBlockingLayer')).toBeNull()
})

test('each action that was not cancelled is carried out once, also when toasts follow each other', () => {
  const events: string[] = []
  const showAction = (name: string) =>
    show(
      <ActionToastWithCancel
        cancel={() => events.push(`${name} cancelled`)}
        onHideByTimeout={() => events.push(`${name} done`)}
      />,
    )

  // Being replaced counts as not cancelled, so this action is done before that of the second
  // toast.
  showAction('replaced')
  showAction('timed out')
  pass(3000)
  pass(SLIDE)
  showAction('last')
  fireEvent.click(screen.getByText('Отменить'))
  pass(SLIDE)

  expect(events).toEqual(['replaced done', 'timed out done', 'last cancelled'])
  expect(shownText()).toBeUndefined()
})

test("a toast's button acts and hides it", () => {
  const onPress = jest.fn()
  show(<ActionToastWithButton buttonText="Пополнить" onPress={onPress} />, {permanent: true})
  fireEvent.click(screen.getByText('Пополнить'))
  pass(SLIDE)
  expect(onPress).toHaveBeenCalledTimes(1)
  expect(shownText()).toBeUndefined()
})

// The press also hides the toast that holds the button, and that hide must not take along the
// toast shown by the action.
test.each([
  <ActionToastWithButton key="button" buttonText="Ещё раз" onPress={() => showToast('Готово')} />,
  <ActionToastWithCancel key="cancel" cancelText="Ещё раз" cancel={() => showToast('Готово')} />,
])('a toast that the action of another one shows stays, case %#', toast => {
  show(toast)
  fireEvent.click(screen.getByText('Ещё раз'))
  pass(SLIDE)
  expect(shownText()).toBe('Готово')
})
