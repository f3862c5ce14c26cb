/*
 * Runs the whole widget against a scripted gateway and drives it through the props that its
 * elements receive. The list given to `showStep` holds the gateway's answers in the order of the
 * requests, the first one for the start. Timers are fake, so countdowns and polls move only with
 * `pass`.
 */
import {act} from '@testing-library/react'
import type {PinStepProps} from '../elements'
import {passedAnswer, refusal, stepAnswer} from '../testing/fakeGateway'
import {pass, showWidget} from '../testing/showWidget'

jest.useFakeTimers()

async function showStep(...args: Parameters<typeof showWidget>) {
  const widget = showWidget(...args)
  await widget.start()
  await pass()
  // The first request is the start of the strategy, so `sent` leaves it out.
  return {...widget, sent: () => widget.asked.slice(1).map(({variables}) => variables.payload)}
}

test('the countdown restarts with every new code, and not after a wrong one', async () => {
  // 59,999 ms count as 59 whole seconds, since the delay is rounded down.
  const pin = () => stepAnswer('ValidatePincode', {resendDelay: 59_999})
  const {propsOf} = await showStep([pin(), refusal('Retry', 'BAD_PINCODE'), pin()])
  await pass(9000)
  await act(() => propsOf('PinStep').onSubmit('0000'))
  // 59 less the 9 seconds passed. The refusal brings no new step record, so the count simply goes
  // on.
  expect(propsOf('PinStep').resendDelay).toBe(50)

  await pass(70_000)
  // More time passes than was left, and the count stays at 0.
  expect(propsOf('PinStep').resendDelay).toBe(0)

  await act(() => propsOf('PinStep').onResend())
  await pass(1000)
  // The new code has the same delay but comes in a new step record, so the count began again at
  // 59.
  expect(propsOf('PinStep').resendDelay).toBe(58)
})

test('the phone step sends only a number that passes, as it was typed', async () => {
  const {propsOf, sent, eventNames} = await showStep([stepAnswer('FillPhone'), stepAnswer('ValidatePincode')])
  await act(() => propsOf('PhoneStep').onSubmit(''))
  expect(propsOf('PhoneStep').errors).toEqual([
    {code: 'FRONT_PHONE_EMPTY', message: 'Введите номер телефона.', param: 'phoneNumber'},
  ])

  await act(() => propsOf('PhoneStep').onSubmit('8 (999) 000-00-00'))
  // The empty value never became a request. The hook submits under `AuthStrategyStepFillPhone`, so
  // the payload's other key is set further down.
  expect(sent()).toEqual([
    {AuthStrategyStepRequestPhone: {phoneNumber: '8 (999) 000-00-00'}, stepDescriptor: 'step'},
  ])
  // The error belongs to the empty value, which has no `stepSubmitted` of its own.
  expect(eventNames().slice(-4)).toEqual(['errorReceived', 'stepSubmitted', 'phoneChanged', 'stepShown'])
})

// Each row holds the values, the fields refused and the number of requests. In the first row the
// e-mail is malformed too, but the checks stop at the name.
test.each([
  [{name: 'Оля 2', email: 'оля'}, ['name'], 0],
  [{name: 'Оля'}, ['email'], 0],
  [{email: 'olya@mail.ru'}, [], 1],
])('a registration that asks for an e-mail, given %j, refuses %j', async (values, refused, requests) => {
  // The name isn't requested, so the last row may leave it out.
  const requestedFields = [{fieldId: 'email', required: true}]
  const {propsOf, sent} = await showStep([stepAnswer('FillUserInfo', {requestedFields}), passedAnswer()])
  await act(() => propsOf('RegistrationStep').onSubmit(values))

  expect(propsOf('RegistrationStep').errors.map(({param}) => param)).toEqual(refused)
  expect(sent()).toHaveLength(requests)
})

test('the mobile ID step polls again after a new push, and no more once it is skipped', async () => {
  const push = () => stepAnswer('ValidateMobileId')
  // Answers to the start, the resend, one poll without an outcome, and the skip.
  const {propsOf, asked, eventNames} = await showStep([push(), push(), null, stepAnswer('ValidatePincode')])
  await act(() => propsOf('MobileIdStep').onResend())
  await pass(1000)
  await act(() => propsOf('MobileIdStep').onSkipStep())
  await pass(5000)

  // The wait begun on mount has asked nothing before the resend. The one after it polls once in
  // its second, and the five seconds after the skip add no poll.
  expect(asked.slice(1).map(({variables}) => variables.method)).toEqual([
    'restartStep',
    'waitForStepSubmit',
    'submitStep',
  ])
  // The click on the SMS is reported once the submission has resolved, when the next step is
  // already shown.
  expect(eventNames().slice(-3)).toEqual(['repeatMobileIdClicked', 'stepShown', 'verifyViaSmsClicked'])
})

// The login polls once a second by itself. Its second try also asks for a popup, which fails here
// and must add no second series of polls. The logout has only the popup's way, so it doesn't poll
// at all.
test.each([
  ['LoginMtsId', false, 3],
  ['LoginMtsId', true, 3],
  ['LogoutMtsId', false, 0],
])(
  'without windows %s (second try: %s) polls %i times in three seconds',
  async (kind, isSecondTry, polls) => {
    const {sent, eventNames} = await showStep([stepAnswer(kind, {isSecondTry}, 'mtsId')])
    await pass(3000)

    expect(sent()).toHaveLength(polls)
    expect(eventNames()).not.toContain('errorReceived')
  },
)

// In order: no login function, an answer without a token, a refusal, and a token.
test.each([
  [undefined, []],
  [async () => ({}), []],
  [() => Promise.reject(new Error('refused')), []],
  [
    async () => ({userInfo: {jwtToken: 'jwt'}}),
    [{AuthStrategyStepRequestYandex: {yaJwtToken: 'jwt'}, stepDescriptor: 'step'}],
  ],
])('the Yandex step sends its token or reports one error, case %#', async (yandexAuth, payloads) => {
  const {sent, logger} = await showStep([stepAnswer('RequestYandex', {appId: 'app'}), passedAnswer()], {
    settings: {yandexAuth},
  })

  expect(sent()).toEqual(payloads)
  // Either a payload or a report: no payload gives 1 - 0 = 1 report, one payload gives 1 - 1 = 0.
  expect(logger.info).toHaveBeenCalledTimes(1 - payloads.length)
})

test('a Yandex login that fails after its step was left is not reported', async () => {
  // Holds the promise's `reject`, so that the test can fail the login after the step is gone.
  let refuse: (reason: Error) => void = () => {}
  const yandexAuth = () => new Promise<never>((_, reject) => (refuse = reject))
  const {propsOf, logger} = await showStep([stepAnswer('RequestYandex', {appId: 'app'})], {
    settings: {yandexAuth},
  })
  await act(() => propsOf('OAuthStep').goToStart())
  await act(async () => refuse(new Error('refused')))
  // The effect that would report the outcome went with the step.
  expect(logger.info).not.toHaveBeenCalled()
})

/**
 * Draws nothing but the captcha, and passes the number on as a real pin element would.
 */
const PinWithCaptcha = ({AuthCaptcha, phoneNumber}: PinStepProps) => <AuthCaptcha phoneNumber={phoneNumber} />

describe('captcha', () => {
  const elements = {PinStep: PinWithCaptcha}
  const pin = stepAnswer('ValidatePincode', {phoneNumber: '+7 999'})

  test('one that is due is shown for the number, and its answer is reported', async () => {
    const due = {shouldShown: true, siteKey: 'key', captchaType: 'YANDEX'}
    const {propsOf, asked, events} = await showStep([pin, due], {elements})
    await act(() => propsOf('AuthCaptcha').onSuccess('solved'))
    // The request after the start is the question whether a captcha is due.
    expect(asked[1]?.variables).toEqual({limitGroupId: 'PIN', phoneNumber: '+7 999'})
    expect(events.slice(-2)).toMatchObject([
      {name: 'captchaShown', captcha_type: 'yandex'},
      {name: 'captchaSent', captcha_type: 'yandex'},
    ])

    // Solving the captcha sends no request of its own. The answer travels as a header of the next
    // one, so the test has to cause one.
    await act(() => propsOf('StrategySelector').getAvailableStrategies([]))
    await pass()
    expect(asked[2]?.headers['ya-captcha-response']).toBe('solved')
  })

  test('an empty answer is not asked for again and again', async () => {
    // Only the start has an answer prepared, so the captcha question gets none.
    const {asked} = await showStep([pin], {elements})
    await pass()

    // The missing answer raises an error, and errors normally bring the question again. This one
    // is recognised, so there is a single `authCaptchaLimit`.
    expect(asked.map(({name}) => name)).toEqual(['authStrategyStart', 'authCaptchaLimit'])
  })
})
