import {act, renderHook} from '@testing-library/react'
import type {WidgetSubscribers} from '../events/widgetEvents'
import {useAvailableStrategies} from '../screens/useAvailableStrategies'
import {passedAnswer, refusal, stepAnswer} from '../testing/fakeGateway'
import {pass, showWidget} from '../testing/showWidget'
import type {StrategyType} from '../types'

jest.useFakeTimers()

const SUPPORT = {title: 'Помощь', supportPayload: {checkId: 'c1'}}

test('the host hears a login from the first frame to the last, with what the widget has learnt by then', async () => {
  const {start, propsOf, shown, events, eventNames, unmount} = showWidget(
    [stepAnswer('ValidatePincode'), passedAnswer()],
    {settings: {eventSection: 'login'}},
  )
  await start()
  await act(() => propsOf('PinStep').onSubmit('1234'))
  expect(shown()).toBe('Finish')
  unmount()

  expect(eventNames()).toEqual([
    'widgetShown',
    'stepShown',
    'strategyChosen',
    'stepShown',
    'phoneChanged',
    'stepSubmitted',
    'accountLoggedInWithoutRegistration',
    'strategyPassed',
    'widgetDisposed',
  ])
  expect(events[0]).toEqual({name: 'widgetShown', from_section: 'login'})
  expect(events[5]).toMatchObject({auth_type: 'phone', descriptor_id: 'strategy', auth_widget_step_id: 'pin'})
})

test('a widget that goes away tells every subscriber and stops polling', async () => {
  const widgetDisposed = [jest.fn(), jest.fn()]
  const {start, unmount, asked} = showWidget([stepAnswer('ValidateMobileId')], {
    subscribers: {widgetDisposed},
  })
  await start()
  await pass(1000)
  unmount()
  await pass(5000)

  expect(widgetDisposed.map(({mock}) => mock.calls.length)).toEqual([1, 1])
  expect(asked).toHaveLength(2)
})

test.each([
  [refusal('Error', 'FAILED_MTS_ID_LOGIN'), {}, 'MtsIdError', undefined],
  [refusal('Error', 'NO'), {}, 'Fatal', undefined],
  [refusal('Error', 'NO'), {Fatal: undefined}, 'ErrorFallback', 'no fatal ui element'],
  [refusal('Error', 'NO', SUPPORT), {}, 'AskForSupportForm', undefined],
  [refusal('Error', 'NO', SUPPORT), {AskForSupportForm: undefined}, 'Fatal', undefined],
  [
    refusal('Error', 'NO', SUPPORT),
    {AskForSupportForm: undefined, Fatal: undefined},
    'ErrorFallback',
    'AskForSupportFormContainer no Fatal UI',
  ],
  [stepAnswer('ValidatePincode'), {PinStep: undefined}, 'ErrorFallback', 'no PinStep ui element'],
])(
  'an answer shows the element that it is for, or the one that stands in for it: case %#',
  async (answer, elements, expected, failure) => {
    const {start, shown, logger} = showWidget([answer], {elements})
    await start()

    expect(shown()).toBe(expected)
    expect(logger.error.mock.calls.map(([{error}]) => error.message)).toEqual(failure ? [failure] : [])
  },
)

test('an error on the fatal screen ends in the fallback, which can start the widget afresh', async () => {
  const {start, shown, propsOf, eventNames} = showWidget([refusal('Error', 'NO')])
  await start()
  await act(() => propsOf('Fatal').startStrategy({type: 'phone'}))
  expect(propsOf('ErrorFallback').error).toEqual(new Error('wrong state'))

  await act(async () => propsOf('ErrorFallback').resetErrorBoundary())
  expect([shown(), propsOf('StrategySelector').errors]).toEqual(['StrategySelector', []])
  expect(eventNames().slice(-3)).toEqual(['widgetDisposed', 'widgetShown', 'stepShown'])
})

test('an unknown step draws nothing and is reported once', async () => {
  const {start, shown, logger} = showWidget([stepAnswer('Newer')])
  await start()
  await pass()

  expect(shown()).toBe('')
  expect(logger.info).toHaveBeenCalledTimes(1)
})

test('the support chat is reported only to a host that listens', async () => {
  async function formFor(subscribers?: WidgetSubscribers) {
    const {start, propsOf} = showWidget([refusal('Error', 'NO', SUPPORT)], {subscribers})
    await start()
    return propsOf('AskForSupportForm')
  }

  const unheard = await formFor({chatSupportOpened: []})
  expect(unheard).toMatchObject({askForSupport: SUPPORT, onChatSupportOpened: undefined})
  expect(await formFor()).toMatchObject({onChatSupportOpened: expect.any(Function)})
})

test('without strategies the start is still shown', async () => {
  const {shown, logger} = showWidget([], {settings: {availableStrategies: ['pigeon']}})

  expect(shown()).toBe('StrategySelector')
  expect(logger.fatal.mock.calls).toEqual([[expect.anything(), 'No available strategies']])
})

test.each<[StrategyType[], StrategyType[]]>([
  [['vk', 'phone'], ['phone']],
  [
    ['vk', 'changePhone'],
    ['vk', 'changePhone'],
  ],
])('of %j the selector may offer %j', async (availableStrategies, offered) => {
  const {result} = renderHook(() =>
    useAvailableStrategies({availableStrategies, getAvailableStrategies: async () => ['phone']}),
  )
  await pass()

  expect(result.current).toEqual({isAvailableStrategiesFetched: true, availableStrategies: offered})
})
