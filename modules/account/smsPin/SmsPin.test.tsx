/*
 * Checks when the code field submits and when a new code can be asked for, with fake timers and
 * recorded answers in place of the phone's SMS listener. Each test renders through show and then
 * looks at the mocks it returns. A test that needs another answer from the listener sets it before
 * the step that starts listening.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {tellAnswer} from '~/platform/recorder'
import {receiveSms} from '~/platform/smsRetriever/recordingRetriever'
import {quietConsole} from '~/scripts/jest/quietConsole'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {SmsPin} from './SmsPin'

/**
 * The async act lets the promises of the listener's start settle before the test goes on.
 */
async function show(isChecking = false) {
  const host = {onSubmit: jest.fn(), onResendPin: jest.fn()}
  await act(async () => {
    renderInKit(
      <SmsPin
        phone="79990000000"
        isChecking={isChecking}
        analyticsCurrentPage="change_phone_old"
        {...host}
      />,
    )
  })
  return host
}

/**
 * Sets the whole value at once, as a paste does, and not key by key.
 */
const type = (value: string) => fireEvent.change(screen.getByTestId('sms_pin_input'), {target: {value}})

beforeEach(() => {
  jest.useFakeTimers()
  tellAnswer('smsRetriever', 'getAppHash', 'hash')
  tellAnswer('smsRetriever', 'startListener', undefined)
})

// A changed text submits only at a length of four. In the last row '123' lies between two equal
// codes, so the second '1234' is a change again and is submitted too. The zeros of '0042' survive
// because the code stays a string.
test.each([
  ['three digits', ['123'], []],
  ['a fifth digit', ['1234', '12345'], ['1234']],
  ['a pasted text', ['Код: 0042, никому не говорите'], ['0042']],
  ['a code that is typed anew', ['1234', '123', '1234'], ['1234', '1234']],
])('submitted by %s', async (_name, texts, submitted) => {
  const {onSubmit} = await show()
  for (const text of texts) type(text)
  expect(onSubmit.mock.calls.flat()).toEqual(submitted)
})

// A code from an SMS goes to the same handler as a typed one. '123456' has the wrong length and is
// not cut to '1234', and during a check even a good code is dropped.
test.each([
  {code: '1234', isChecking: false, submitted: ['1234']},
  {code: '123456', isChecking: false, submitted: []},
  {code: '1234', isChecking: true, submitted: []},
])(
  'an SMS with $code, while checking: $isChecking, submits $submitted',
  async ({code, isChecking, submitted}) => {
    const {onSubmit} = await show(isChecking)
    await act(async () => receiveSms(code))
    expect(onSubmit.mock.calls.flat()).toEqual(submitted)
  },
)

test('a new code is read from its SMS too, after the listener for the first has failed', async () => {
  // The listener fails on mount, and its answer is swapped before the resend, which resets it. The
  // 59 seconds have to pass first, as the button is disabled until then.
  tellAnswer('smsRetriever', 'startListener', new Error('Timeout'))
  quietConsole()
  const {onSubmit} = await show()
  tellAnswer('smsRetriever', 'startListener', undefined)
  act(() => jest.advanceTimersByTime(59_000))
  await act(async () => fireEvent.click(screen.getByTestId('sms_pin_resend')))
  await act(async () => receiveSms('1234'))
  expect(onSubmit.mock.calls).toEqual([['1234']])
})

// After 58 seconds the label still counts 1 and a click does nothing. At 59 the click gets through
// and the count starts over, so the third click, at '59', adds no call.
test('a new code can be asked for every 59 seconds, and finds the field empty', async () => {
  const {onResendPin} = await show()
  type('1234')
  act(() => jest.advanceTimersByTime(58_000))
  fireEvent.click(screen.getByText('Отправить код ещё раз • 1'))
  expect(onResendPin).not.toHaveBeenCalled()

  act(() => jest.advanceTimersByTime(1000))
  fireEvent.click(screen.getByText('Отправить код ещё раз'))
  act(() => jest.advanceTimersByTime(100))
  fireEvent.click(screen.getByText('Отправить код ещё раз • 59'))
  expect(onResendPin).toHaveBeenCalledTimes(1)
  expect(screen.getByTestId('sms_pin_input')).toHaveProperty('value', '')
})
