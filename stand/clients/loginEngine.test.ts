/*
 * Takes the auth widget's engine through whole login strategies, with the app's own authentication
 * fetchers sending its requests to a stand. Each test gets a fresh engine, moves it by controller
 * calls and reads the outcome from `engine.shown()`, `engine.state()` and the ordered
 * `engine.events`. The last two digits of the phone number, the road, choose how the stand
 * behaves, and a rule added to the stand replaces a single answer. What is decided outside the
 * engine arrives later, so those tests wait with `until`.
 */
import './browserDrivers'
import {getToken} from '@vandro/network/session/AuthTokenService'
import {
  authEndpoint,
  fetchLoginUrl,
  fetchWithAuthentication,
} from '@vandro/network/session/fetchWithAuthentication'
import {createTestEngine} from '~/libs/auth-widget/testing/createTestEngine'
import type {StrategyType} from '~/libs/auth-widget/types'
import type {Rule} from '../control/rules'
import {appOnStand, until} from './appOnStand'

const PIN_STEP = 'AuthStrategyStepValidatePincode'

const {stand, asked, lastRequest} = appOnStand()

let engine: ReturnType<typeof createTestEngine>
beforeEach(async () => {
  engine = createTestEngine({
    baseUrl: await authEndpoint(),
    fetchOptions: {fetcher: fetchWithAuthentication, loginUrlFetcher: fetchLoginUrl},
  })
})
// A test may end in the middle of a strategy, as road 10 does at `mobileIdPin`, so whatever is
// still under way is stopped before the next engine is made.
afterEach(() => engine.controller.stopCurrentActions())

/**
 * Must give the same digits as the address in `tellOperator`, or the operator would decide about
 * another phone.
 */
const phoneOf = (road: string) => `+7 (999) 000-00-${road}`
const start = (road: string, type: StrategyType = 'phone') =>
  engine.controller.startStrategy({type, initialState: {phoneNumber: phoneOf(road)}})
const submitPin = (pincode: string) => engine.controller.submitStep(PIN_STEP, {pincode})
/**
 * Goes past the engine with a plain `fetch`, so the engine learns of the decision only by asking
 * the stand itself.
 */
const tellOperator = (road: string, decision: string) =>
  fetch(`${stand().url}/operator?phone=799900000${road}`, {
    method: 'POST',
    body: new URLSearchParams({decision}),
  })

test('a slip, a second code and the right one end with a session', async () => {
  await start('00')
  await submitPin('4321')
  expect(engine.shown()).toBe('ValidatePincode BAD_PINCODE')

  await engine.controller.restartStep()
  expect(engine.shown()).toBe('ValidatePincode')

  await submitPin('1234')
  expect(engine.shown()).toBe('finish')
  expect(await getToken()).toEqual(expect.any(String))
  expect(engine.state().strategyDescriptor).toBeUndefined()
  // The whole list is compared, so a repeated or misplaced event fails too. The second `stepShown
  // pin` comes from `restartStep`.
  expect(engine.events).toEqual([
    'strategyChosen',
    'stepShown pin',
    'phoneChanged',
    'errorReceived',
    'stepShown pin',
    'accountLoggedInWithoutRegistration',
    'strategyPassed',
  ])
})

test('a registration is told apart from a login', async () => {
  await start('01')
  await submitPin('1234')
  await engine.controller.submitStep('AuthStrategyStepImplementerFillUserInfoStep', {
    name: 'Оля',
    lastname: 'Белова',
    implementerType: 'PHYSICAL',
  })

  // A login would report `accountLoggedInWithoutRegistration` here. The earlier events are cut
  // off, as the first test covers the way through the pin.
  expect(engine.events.slice(-3)).toEqual([
    'stepShown register',
    'accountRegistered register',
    'strategyPassed',
  ])
})

test('a captcha that is due lets the start through once it is answered', async () => {
  await engine.controller.requestCaptcha(phoneOf('02'))
  expect(engine.state().captchaInfo).toMatchObject({shouldShown: true, hiddenSiteKey: 'invisible-captcha'})

  await start('02')
  // Knowing that a captcha is due is not enough: the start is refused until `submitCaptcha` has
  // run, and has to be made again afterwards.
  expect(engine.shown()).toBe('start CAPTCHA_REQUIRED')

  await engine.controller.submitCaptcha('solved')
  await start('02')
  expect(engine.shown()).toBe('ValidatePincode')

  await engine.controller.goBack()
  expect(lastRequest()?.headers['g-recaptcha-response']).toBe('solved')
  // `toEqual` skips keys that are undefined, so going back may leave such keys, but no step or
  // captcha that still has a value.
  expect(engine.state()).toEqual({showType: 'start', isLoading: false, answer: null})
})

test.each([
  ['05', 'askForSupportForm CHECK_FAILED'],
  ['06', 'fatal PHONE_REFUSED'],
])('road %s ends at "%s"', async (road, shown) => {
  await start(road)

  expect(engine.shown()).toBe(shown)
})

test.each<[string, StrategyType, string, string, string]>([
  ['03', 'phone', 'confirm', 'finish', 'stepSubmitted mobileId'],
  ['04', 'mtsId', 'confirm', 'finish', 'stepSubmitted loginMtsId'],
  ['04', 'mtsId', 'refuse', 'mtsIdError FAILED_MTS_ID_LOGIN', 'stepShown loginMtsId'],
])(
  'road %s by %s: after "%s" at the operator a poll brings "%s"',
  async (road, type, decision, shown, event) => {
    await start(road, type)
    // This wait ends before the operator has decided. The outcome can therefore come only from a
    // later poll, which `until` gives time to arrive.
    await engine.controller.waitForStepSubmit()
    await tellOperator(road, decision)
    await until(() => engine.shown() === shown)

    expect(engine.events).toContain(event)
  },
)

test("the operator's code is checked without moving the strategy", async () => {
  await start('10')
  await engine.controller.checkPinByMobileId('0000')
  await until(() => engine.state().answer)
  expect(engine.state().answer?.errors).toEqual([
    {code: 'CATCHED', message: 'Неверный код.', param: 'checkPinByMobileIdError'},
  ])

  await engine.controller.checkPinByMobileId('1234')
  expect(engine.events.at(-1)).toBe('stepSubmitted validatePinMobileId')
  // Even the right code leaves the step at `mobileIdPin`; only the event tells that it was
  // accepted.
  expect(engine.state()).toMatchObject({isLoading: false, step: {stepId: 'mobileIdPin'}})
})

// The place of a 423 matters: as the HTTP status it shows the same error as a 500, but inside a
// GraphQL error it leaves the start loading with no error code.
test.each<[Omit<Rule, 'name'>, string]>([
  [{status: 500}, 'start FRONT_NETWORK_HTTP_ERROR_STATUS'],
  [{status: 423}, 'start FRONT_NETWORK_HTTP_ERROR_STATUS'],
  [{drop: 'after'}, 'start FRONT_CATCHED'],
  [{errors: [{message: 'Boom'}]}, 'start FRONT_GQL_ERROR'],
  [{errors: [{message: 'Locked', extensions: {statusCode: 423}}]}, 'start loading'],
  [{data: {authStrategyStart: null}}, 'start FRONT_NO_RESULT'],
  [{data: {authStrategyStart: {strategy: {}, result: {__typename: 'Newer'}}}}, 'start FRONT_CATCHED'],
])('a start that meets %j shows "%s"', async (rule, shown) => {
  stand().rules.add({name: 'authStrategyStart', ...rule})
  await start('00')

  expect(engine.shown()).toBe(shown)
})

test('a later move silences the call that is under way', async () => {
  stand().rules.add({name: 'authStrategyStart', hold: true, times: 1})
  const first = start('06')
  // The rule holds one request only. Without this wait the second start could be the one that is
  // held, and the first would go through.
  await until(() => asked().some(request => request.startsWith('authStrategyStart')))
  await start('00')
  // Lets the answer for road 06 out, which by itself would end at `fatal PHONE_REFUSED`. Awaiting
  // `first` makes sure that it has been dealt with before the checks.
  stand().rules.release()
  await first

  expect(engine.shown()).toBe('ValidatePincode')
  expect(engine.events).not.toContain('errorReceived')
})

test('the questions beside the strategy are answered', async () => {
  const {controller} = engine
  await controller.requestEmailSuggestions('olya@gmial.com')

  expect(engine.state().emailSuggestions?.suggestions).toEqual(['olya@gmail.com'])
  expect(await controller.requestAvailableAuthStrategiesByPhone(phoneOf('04'))).toEqual(['phone', 'mtsId'])
  // The result follows the order of the available strategies, not that of the argument, and drops
  // `vk`, which is not among them.
  expect(await controller.requestAndFilterAvailableStrategies(['vk', 'mtsId', 'phone'])).toEqual([
    'phone',
    'mtsId',
  ])
  expect(await controller.checkMobileCaptchaAvailability(phoneOf('02'))).toEqual({
    shouldShown: true,
    siteKey: 'visible-captcha',
  })
})
