/*
 * Drives the whole engine against a fake gateway that hands out prepared answers in order, then
 * compares what is shown and what was asked. `shown()` gives the step, or `start` or `finish`,
 * followed by an error code if there is one. Time is faked, so polling advances only when a test
 * moves the clock. The cases cover settings, phone checks, session fetching, polling, popups and
 * social login.
 */
import {createManageablePromise} from '@vandro/utils'
import {createTestEngine, fakeLogger} from '../testing/createTestEngine'
import {fakeGateway, passedAnswer, refusal, stepAnswer} from '../testing/fakeGateway'
import type {SocNetAuth, StrategyType, WidgetSettings} from '../types'
import {buildWidgetSetting} from './buildWidgetSetting'

// The factory runs when something imports React, so a stray import in the loaded engine fails the
// whole file.
jest.mock('react', () => {
  throw new Error('The engine has to load without React.')
})
jest.useFakeTimers()

const PHONE = '8 (999) 000-00-00'

function engineOn(answers: unknown[], settings?: Partial<WidgetSettings>) {
  const {asked, fetchOptions} = fakeGateway(...answers)
  const engine = createTestEngine({fetchOptions, ...settings})
  const start = (type: StrategyType = 'phone') =>
    engine.controller.startStrategy({type, initialState: {phoneNumber: PHONE}})
  return {...engine, asked, start, loginUrlFetcher: fetchOptions.loginUrlFetcher}
}

test("the host's settings lie over the defaults, and only known strategies stay", () => {
  // The undefined `appId` shows that an undefined setting doesn't erase a default.
  const host = {logger: fakeLogger(), fetchOptions: fakeGateway().fetchOptions, appId: undefined}

  expect(buildWidgetSetting(host).availableStrategies).toHaveLength(16)
  expect(
    buildWidgetSetting({
      ...host,
      abTests: {useMobileId: true},
      availableStrategies: ['phone', 'pigeon', 'mtsId'],
    }),
  ).toMatchObject({
    appId: 'ZELKO',
    abTests: {useMobileId: true, successDesign: 'checkIcon'},
    availableStrategies: ['phone', 'mtsId'],
  })
})

// Strategies that need a phone refuse an empty one, while `password` refuses only a phone that was
// begun: "+7" is sent as empty, "+7 999" is an error. The last column lists the phones sent, so an
// empty list means no request.
test.each<[StrategyType, string | undefined, string, string[]]>([
  ['phone', undefined, 'start FRONT_PHONE_EMPTY', []],
  ['phone', '+7', 'start FRONT_PHONE_INVALID', []],
  ['password', '+7 999', 'start FRONT_PHONE_INVALID', []],
  ['password', '+7', 'ValidatePincode', ['']],
  ['phone', PHONE, 'ValidatePincode', [PHONE]],
])('a start of %s with "%s" shows "%s" and sends %j', async (type, phoneNumber, expected, sent) => {
  const {controller, shown, asked} = engineOn([stepAnswer('ValidatePincode')], {currentHost: 'site'})
  await controller.startStrategy({type, initialState: {phoneNumber}})

  expect(shown()).toBe(expected)
  expect(asked.map(({variables}) => variables.initialState)).toEqual(
    sent.map(phoneNumber => ({phoneNumber, currentHost: 'site', defaultOrderCityId: 'zlkr'})),
  )
})

test('without a session there is no success', async () => {
  const {start, controller, shown, state, loginUrlFetcher} = engineOn([
    stepAnswer('ValidatePincode'),
    passedAnswer(),
  ])
  // The gateway has already passed the user, but the session fetch fails, so the strategy must not
  // end: step and descriptor stay.
  loginUrlFetcher.mockRejectedValue(new TypeError('Failed to fetch'))
  await start()
  await controller.submitStepWithoutPayload()

  expect(shown()).toBe('ValidatePincode FRONT_NETWORK_ERROR')
  expect(state().strategyDescriptor).toBe('strategy')
})

test('a move while the session is being fetched calls that fetch off', async () => {
  let fetching: AbortSignal | undefined
  const {fetchOptions} = fakeGateway(stepAnswer('ValidatePincode'), passedAnswer())
  const loginUrlFetcher = (_url: string, signal: AbortSignal) => {
    fetching = signal
    // Never settles, so the submit below can't be awaited.
    return new Promise(() => {})
  }
  const {start, controller, shown} = engineOn([], {fetchOptions: {...fetchOptions, loginUrlFetcher}})
  await start()
  void controller.submitStepWithoutPayload()
  await jest.advanceTimersByTimeAsync(0)
  expect(fetching?.aborted).toBe(false)

  await controller.goBack()
  expect([fetching?.aborted, shown()]).toEqual([true, 'start'])
})

test('polling goes on over empty answers and failures, a second after each, and ends with a result', async () => {
  const answers = [stepAnswer('ValidateMobileId'), null, new Error('lost'), refusal('Retry', 'LATE')]
  const {start, controller, shown, asked} = engineOn(answers)
  await start()
  await controller.waitForStepSubmit()

  // The rounds fall at 1000 (null), 2000 (failure) and 3000 ms (refusal). At 1999 only the start
  // and the first poll were asked; the refusal is a result and ends the polling, so the count
  // stays at 4 for the rest of the ten seconds.
  await jest.advanceTimersByTimeAsync(1999)
  expect([shown(), asked.length]).toEqual(['ValidateMobileId', 2])
  await jest.advanceTimersByTimeAsync(1)
  expect(shown()).toBe('ValidateMobileId FRONT_CATCHED')
  await jest.advanceTimersByTimeAsync(10_000)
  expect([shown(), asked.length]).toEqual(['ValidateMobileId LATE', 4])
})

test('a poll that was overtaken by a move reports nothing, even if its answer still comes', async () => {
  const late = createManageablePromise<object>()
  const answers = [stepAnswer('ValidateMobileId'), late.promise, stepAnswer('ValidatePincode')]
  const {start, controller, shown, asked, loginUrlFetcher} = engineOn(answers)
  await start()
  await controller.waitForStepSubmit()
  await jest.advanceTimersByTimeAsync(1000)

  await controller.submitStep('AuthStrategyStepValidateMobileId', {action: 'skip'})
  // The poll's success arrives after the move has aborted it; were it applied, the session would
  // be fetched and the step replaced.
  late.res(passedAnswer())
  await jest.advanceTimersByTimeAsync(10_000)

  expect([shown(), asked.length]).toEqual(['ValidatePincode', 3])
  expect(loginUrlFetcher).not.toHaveBeenCalled()
})

test('the end of the strategy stops every poller', async () => {
  const {start, controller, asked} = engineOn([stepAnswer('ValidateMobileId'), passedAnswer()])
  await start()
  await controller.waitForStepSubmit()
  // The pollers would ask at 1000 and 1500 ms. The first gets the final success and stops the
  // second, leaving two requests: the start and one poll.
  await jest.advanceTimersByTimeAsync(500)
  await controller.waitForStepSubmit()
  await jest.advanceTimersByTimeAsync(10_000)

  expect(asked).toHaveLength(2)
})

// Centring on a screen of 1001 by 800: (1001 - 640) / 2 = 180.5, rounded to 181, and (800 - 400) /
// 2 = 200.
test.each<[StrategyType, string, string | undefined]>([
  ['vk', '_blank', undefined],
  ['wbId', 'Login', 'popup=yes,width=640,height=400,left=181,top=200'],
])('where there are windows, %s opens a popup that the next move closes', async (type, target, features) => {
  const popup = {focus: jest.fn(), close: jest.fn(), onBeforeUnload: jest.fn()}
  const windows = {open: jest.fn(() => popup), getScreenSize: () => ({width: 1001, height: 800})}
  const {start, controller, events} = engineOn([stepAnswer('RequestSocNet', {}, type)], {
    windows,
    appId: 'KE',
  })
  await start(type)
  expect(windows.open.mock.calls).toEqual([['/auth/oauth-connect/KE', target, features]])
  expect(events.at(-1)).toBe('popupShown')

  await controller.goToStart()
  expect(popup.close).toHaveBeenCalledTimes(1)
})

// A null from `open` is a blocked popup; without `windows` the runner's `NoWindowsError` is
// swallowed and the step stays without an error.
test.each([
  [{open: () => null, getScreenSize: () => ({width: 1, height: 1})}, 'LoginMtsId FRONT_POPUP_BLOCKED'],
  [undefined, 'LoginMtsId'],
])('a blocked popup is an error, a host without windows is none', async (windows, expected) => {
  const {start, shown} = engineOn([stepAnswer('LoginMtsId', {}, 'mtsId')], {windows})
  await start('mtsId')

  expect(shown()).toBe(expected)
})

type SocialLogin = Parameters<SocNetAuth>[0]
const signIn = (login: SocialLogin) => login.onSuccess('t', '60', 'u', 'e')

// The last column is the payload of the second request: undefined when none is sent, as after an
// error, and an empty object when going back sends the step descriptor alone.
test.each<[string, (login: SocialLogin) => Promise<void>, string, object | undefined]>([
  ['RequestGoogle', signIn, 'finish', {AuthStrategyStepRequestGoogle: {token: 't'}}],
  [
    'RequestSocNet',
    signIn,
    'finish',
    {AuthStrategyStepRequestSocNetImplicit: {token: 't', expiresIn: '60', userId: 'u', email: 'e'}},
  ],
  ['RequestGoogle', login => login.onError(), 'RequestGoogle FRONT_SOCIAL_ERROR', undefined],
  ['RequestGoogle', login => login.onAbort(), 'start', {}],
])("the host's own social login on %s, case %#", async (kind, answer, expected, payload) => {
  const socNetAuth = jest.fn()
  const next = expected === 'finish' ? passedAnswer() : null
  const {start, shown, asked} = engineOn([stepAnswer(kind, {}, 'google'), next], {socNetAuth})
  await start('google')
  await answer(socNetAuth.mock.calls[0][0])

  expect(shown()).toBe(expected)
  expect(asked[1]?.variables.payload).toEqual(payload && {...payload, stepDescriptor: 'step'})
})

test.each([null, new Error('lost')])(
  'when the gateway names no strategies (%s), the allowed ones stay',
  async answer => {
    // Two answers for two questions: the first falls back to the allowed list and shows the error,
    // the second gives an empty list and shows nothing.
    const {controller, shown} = engineOn([answer, answer])

    expect(await controller.requestAndFilterAvailableStrategies(['phone'])).toEqual(['phone'])
    expect(await controller.requestAvailableAuthStrategiesByPhone(PHONE)).toEqual([])
    // The error is shown without being awaited, so it needs this turn to arrive.
    await jest.advanceTimersByTimeAsync(0)
    expect(shown()).toBe('start FRONT_GQL_ERROR')
  },
)
