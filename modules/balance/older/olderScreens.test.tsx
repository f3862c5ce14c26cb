/*
 * Drives the older screens for a typed amount and for the payment page through what they render,
 * while the payment service, the logger, the alerts and the navigation are watched or faked. Every
 * test goes through `show`, which puts the session token, the profile and the chosen variant in
 * place before it renders, because the screens are mounted without props. No page is loaded: the
 * mocked WebView leaves its props in `mockPage`, and a test plays the page by reading or calling
 * them. Timers are fake, so delayed work moves on only when `settle` advances the clock.
 */
import {configureStore} from '@reduxjs/toolkit'
import {act, fireEvent, screen} from '@testing-library/react'
import {logger} from '@vandro/ke-logger'
import {getOwnDomain} from '@vandro/network/config/buildSettings'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import type {ComponentType} from 'react'
import {Provider} from 'react-redux'
import {profileAtom} from '~/entities/ke-profile-entity'
import {PaymentService} from '~/entities/payment'
import {watchAlerts} from '~/entities/payment/testing/fakePayments'
import type {WebViewProps} from '~/platform/webView/contract'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {BalanceWebViewScreen} from './BalanceWebViewScreen'
import {PaymentFreeInputScreen} from './PaymentFreeInputScreen'
import {currentPaymentVariantAtom, type PaymentVariant} from './paymentVariants'

/**
 * The prefix `mock` is needed: jest lifts the `jest.mock` calls above the imports and lets a
 * factory use an outer variable only under such a name.
 */
let mockPage: WebViewProps
jest.mock('~/platform/webView', () => ({
  WebView(props: WebViewProps) {
    mockPage = props
    return null
  },
}))
jest.mock('@vandro/rke-navigation/screenHooks', () => ({useRkeRoute: () => ({key: 'own'})}))
jest.mock('@vandro/analytics/attribution/AppsflyerController', () => ({
  AppsflyerController: {getAppsFlyerId: async () => 'install'},
}))

const VISA = {type: 'visa', name: 'VISA', paymentParams: {currencyCode: 'RUB', payInfo: 'secret'}}
const settle = () => act(() => jest.advanceTimersByTimeAsync(500))

async function show(Screen: ComponentType, variant: PaymentVariant) {
  jest.spyOn(AuthTokenService, 'getAccessToken').mockResolvedValue({type: 'JWT', token: 'session'})
  getDefaultStore().set(profileAtom, {id: '1', email: 'a@example.ru', updatedFromBackend: true})
  getDefaultStore().set(currentPaymentVariantAtom, variant)
  // The reducer gives the same state whatever is dispatched, so raising the loading flag changes
  // nothing on the screen here.
  renderInKit(
    <Provider store={configureStore({reducer: () => ({isLoading: false})})}>
      <Screen />
    </Provider>,
  )
  await settle()
}

async function payTwice(amount: string) {
  fireEvent.change(screen.getByTestId('balancePay'), {target: {value: amount}})
  const button = screen.getByText('Пополнить')
  // Both clicks fall into one `act`, with no render between them, so a button that merely looks
  // disabled after the first would not stop the second.
  act(() => void [button, button].map(each => fireEvent.click(each)))
  await settle()
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.restoreAllMocks())

test('no amount pays nothing, a double tap pays once, and a refusal is logged without the means to pay', async () => {
  const alerts = watchAlerts()
  const log = jest.spyOn(logger, 'warn').mockReturnValue()
  const server = jest
    .spyOn(PaymentService, 'createPayment')
    .mockRejectedValue(new ApiV2Error({detail: 'Отказ банка'}))
  await show(PaymentFreeInputScreen, VISA)
  await payTwice('000')
  // '000' comes to no amount and must send nothing. '00 50' loses its space but keeps its zeros,
  // hence the one call with '0050' for two taps.
  await payTwice('00 50')

  expect(server.mock.calls).toEqual([
    [{prepId: '1', email: 'a@example.ru', amount: {value: '0050', currency: 'RUB'}, payInfo: 'secret'}],
  ])
  expect(alerts.shown()).toEqual([{title: 'Произошла ошибка пополнения баланса', message: 'Отказ банка'}])
  // The closing brace belongs to the check: a name or `paymentParams` logged beside the type would
  // break the match.
  expect(JSON.stringify(log.mock.calls)).toContain('"paymentVariant":{"type":"visa"}')
})

test.each([
  [`https://${getOwnDomain()}/pay`, true],
  ['https://bank.test/pay', false],
])('the page at %s gets the session: %s', async (actionUri, getsSession) => {
  await show(BalanceWebViewScreen, {...VISA, actionUri})
  // The token is the word 'session', so finding it in the page's address means that the token was
  // handed over.
  expect(mockPage.source.uri.includes('session')).toBe(getsSession)
})

test('only the very address of a result ends the page, and only once', async () => {
  const alerts = watchAlerts()
  const leave = jest.spyOn(rkeNavigation, 'popToTop').mockReturnValue()
  await show(BalanceWebViewScreen, {
    ...VISA,
    actionUri: '/pay',
    success: {uri: '/ok', text: 'Да'},
    fails: {uri: '/no', text: 'Нет'},
  })
  // '/ok?a=1' is not '/ok' and ends nothing. The first '/no' shows 'Нет' and leaves the screen,
  // and the two addresses after it come too late to count.
  for (const url of ['/ok?a=1', '/no', '/no', '/ok'])
    mockPage.onNavigationStateChange?.({url, canGoBack: false, canGoForward: false})

  expect([alerts.shown(), leave.mock.calls.length]).toEqual([[{title: '', message: 'Нет'}], 1])
})
