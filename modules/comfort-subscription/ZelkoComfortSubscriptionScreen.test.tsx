import {act, screen} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {createManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {lastPayment, PAYMENT_TIMEOUT, PaymentService} from '~/entities/payment'
import {fakeMethod} from '~/entities/payment/testing/fakePayments'
import {fakeGateway, noNetwork, renderOffer, settle, tap} from '~/entities/payment/testing/renderOffer'
import {showSavingFailure} from './comfortActions'
import {ZelkoComfortSubscriptionScreen} from './ZelkoComfortSubscriptionScreen'

jest.mock('./comfortActions', () => ({
  ...jest.requireActual('./comfortActions'),
  showSavingFailure: jest.fn(),
}))

// The gesture handler's own touchable takes no plain click.
jest.mock('react-native-gesture-handler', () => ({
  ...jest.requireActual('react-native-gesture-handler'),
  TouchableOpacity: jest.requireActual('react-native').TouchableOpacity,
}))

const answerOf = (kePrepComfortSubscription: object) => ({me: {profile: {kePrepComfortSubscription}}})
const activeWith = (activeScreen: object) => answerOf({isActive: true, activeScreen})

const tariff = (code: string, value: number) => ({
  code,
  periodCode: 'month',
  isPrechosen: code === 'basic',
  needToPay: true,
  price: {value, currency: '₽'},
})
const OFFER = answerOf({
  canBuy: true,
  screen: {tariffList: {isVisible: true, tariffs: [tariff('basic', 100), tariff('max', 900)]}},
})

beforeEach(() => {
  jest.useFakeTimers()
  forgetAccount()
  localStorage.clear()
  jest.mocked(showSavingFailure).mockClear()
  queryCache.clear()
  getDefaultStore().set(profileAtom, {id: '1'} as never)
})
afterEach(() => jest.restoreAllMocks())

test('a failed load leaves for the board, but the next visit waits for its own', async () => {
  const goTo = jest.spyOn(rkeNavigation, 'goTo').mockImplementation()
  const answer = createManageablePromise<object>()
  fakeGateway({
    KePrepComfortSubscription: jest.fn().mockImplementationOnce(noNetwork).mockReturnValue(answer.promise),
  })
  const first = await renderOffer(ZelkoComfortSubscriptionScreen)
  expect(goTo.mock.calls).toEqual([[NAVIGATION.OrdersList, {}]])
  first.unmount()

  await renderOffer(ZelkoComfortSubscriptionScreen)
  answer.res(OFFER)
  await settle()
  expect(screen.getByText('Выбрать тариф')).toBeTruthy()
  expect(goTo).toHaveBeenCalledTimes(1)
})

test.each([
  ['the prechosen tariff', undefined, '100'],
  ['no other than the one tapped meanwhile', 'max', '900'],
])('"Выбрать тариф" selects %s', async (_what, tapped, price) => {
  fakeGateway({KePrepComfortSubscription: () => OFFER})
  await renderOffer(ZelkoComfortSubscriptionScreen)
  await tap(screen.getByText('Выбрать тариф'))
  if (tapped) await tap(screen.getByTestId(`comfort_tariff_${tapped}`))
  await settle()
  expect(screen.getByTestId('payment_amount').textContent).toContain(price)
})

test('"Выбрать тариф" selects one also after the tapped tariff has gone from the offer', async () => {
  const tariffs = [tariff('basic', 100), tariff('max', 900)]
  fakeGateway({
    KePrepComfortSubscription: () =>
      answerOf({canBuy: true, screen: {tariffList: {isVisible: true, tariffs: [...tariffs]}}}),
  })
  await renderOffer(ZelkoComfortSubscriptionScreen)
  await tap(screen.getByTestId('comfort_tariff_max'))
  tariffs.pop()
  void queryCache.invalidateQueries()
  await settle()
  await tap(screen.getByText('Выбрать тариф'))
  await settle()
  expect(screen.getByTestId('payment_amount').textContent).toContain('100')
})

test.each([
  ['and that the history shows is told of', true],
  ['is not told as paid because its notice has gone', false],
])('a prolongation whose answer is lost %s', async (_, isCharged) => {
  getDefaultStore().set(profileAtom, {id: '1', isTransactionsListRkeAvailable: true} as never)
  const tariffList = {tariffs: [tariff('basic', 100)]}
  let notifications = [{title: 'Долг', button: {text: 'Оплатить', action: 'ZELKO_COMFORT_PREP_PRONLONGATE'}}]
  let transactions: object[] = []
  fakeGateway({
    KePrepComfortSubscription: () => activeWith({notifications, tariffList}),
    BalanceTransactions: () => ({balanceTransactions: {transactions}}),
    ProlongateKePrepComfortSubscription() {
      notifications = []
      if (isCharged) transactions = [{type: 'Подписка', amount: {money: -100}}]
      return noNetwork()
    },
  })
  await renderOffer(ZelkoComfortSubscriptionScreen)
  await tap(screen.getByText('Оплатить'))
  expect(screen.getByText('Проверяем платёж…')).toBeTruthy()
  await act(() => jest.advanceTimersByTimeAsync(3 * PAYMENT_TIMEOUT))
  expect(lastPayment('ZELKO_COMFORT_SUBSCRIPTION')?.state).toBe(isCharged ? 'paid' : 'doubt')
})

test('after a lost answer another press asks for the same, and undoes nothing', async () => {
  const autoBill = {
    isActive: false,
    modalInfo: {buttons: [{text: 'Включить', action: 'ZELKO_COMFORT_SUBSCRIPTION_AUTOBILL_ENABLE'}]},
  }
  const listingPromotion = {title: 'Продвижение', isActive: false}
  const wanted: unknown[] = []
  const loseAnswer =
    (setting: {isActive: boolean}) => (variables?: {isActive?: boolean; checked?: boolean}) => {
      setting.isActive = !!(variables?.isActive ?? variables?.checked)
      wanted.push(setting.isActive)
      return noNetwork()
    }
  fakeGateway({
    KePrepComfortSubscription: () => structuredClone(activeWith({autoBill, listingPromotion})),
    SetKePrepComfortSubscriptionAutobill: loseAnswer(autoBill),
    SetPrepPromotionListingToggle: loseAnswer(listingPromotion),
  })
  await renderOffer(ZelkoComfortSubscriptionScreen)
  for (let press = 0; press < 2; press++) {
    await tap(screen.getByText('Подключить снова'))
    await tap(screen.getByText('Включить'))
    await tap(screen.getByRole('switch'))
  }
  expect(wanted).toEqual([true, true, true, true])
})

test('a change that failed is told at once, also while the subscription can not be reloaded', async () => {
  const autoBill = {
    isActive: false,
    modalInfo: {buttons: [{text: 'Включить', action: 'ZELKO_COMFORT_SUBSCRIPTION_AUTOBILL_ENABLE'}]},
  }
  const load = jest.fn(() => createManageablePromise<object>().promise)
  load.mockResolvedValueOnce(
    activeWith({autoBill, listingPromotion: {title: 'Продвижение', isActive: false}}),
  )
  fakeGateway({KePrepComfortSubscription: load})
  await renderOffer(ZelkoComfortSubscriptionScreen)
  await tap(screen.getByRole('switch'))
  expect(showSavingFailure).toHaveBeenCalledTimes(1)
  expect(screen.getByRole('switch', {checked: false})).toBeTruthy()

  await tap(screen.getByText('Подключить снова'))
  await tap(screen.getByText('Включить'))
  expect(showSavingFailure).toHaveBeenCalledTimes(2)
})

test('a change that was under way at log-out asks nothing more: without a session that would restart the login', async () => {
  const load = jest.fn(() => activeWith({listingPromotion: {title: 'Продвижение', isActive: false}}))
  const saving = createManageablePromise<object>()
  fakeGateway({KePrepComfortSubscription: load, SetPrepPromotionListingToggle: () => saving.promise})
  const view = await renderOffer(ZelkoComfortSubscriptionScreen)
  await tap(screen.getByRole('switch'))
  const loads = load.mock.calls.length

  view.unmount()
  forgetAccount()
  saving.rej(new Error('Network request failed'))
  await settle()
  expect(load).toHaveBeenCalledTimes(loads)
})

test.each([
  ['loaded for its sheet', 1],
  ['asked for once more from its sheet, when that has failed too', 2],
])('methods that could not be loaded for the card are %s', async (_what, failures) => {
  fakeGateway({KePrepComfortSubscription: () => activeWith({paymentType: 'BALANCE'})})
  await renderOffer(ZelkoComfortSubscriptionScreen)
  for (let failure = 0; failure < failures; failure++)
    jest.mocked(PaymentService.fetchPaymentMethods).mockImplementationOnce(noNetwork)
  void queryCache.resetQueries({queryKey: ['paymentMethods']})
  await settle()

  await tap(screen.getByTestId('renewal_method'))
  if (failures > 1) await tap(screen.getByText('Обновить'))
  expect(screen.getByText('fromBalance')).toBeTruthy()
})

test.each([
  ['a card without its id is not sent', undefined, []],
  ['a card that could not be saved', 7, [[{prepId: '1', paymentType: 'BANK_CARD', paymentId: '7'}]]],
])('renewals: %s, and the specialist is told', async (_what, cardId, requests) => {
  const save = jest.fn(noNetwork)
  fakeGateway({
    KePrepComfortSubscription: () => activeWith({paymentType: 'BALANCE'}),
    SetKePrepComfortSubscriptionPaymentType: save,
  })
  await renderOffer(ZelkoComfortSubscriptionScreen)
  jest
    .mocked(PaymentService.fetchPaymentMethods)
    .mockResolvedValue({paymentMethods: [fakeMethod('savedCard', {cardId})], balance: 0})
  void queryCache.invalidateQueries()

  await tap(screen.getByTestId('renewal_method'))
  await tap(screen.getByText('savedCard'))
  await tap(screen.getByText('Сохранить'))
  expect(save.mock.calls).toEqual(requests)
  expect(showSavingFailure).toHaveBeenCalledTimes(1)
})
