/*
 * Runs the three paid screens, auto-selection, premium and packages, through loading, buying and
 * failing. The first two talk to a fake gateway that answers by operation name, while packages
 * have their request module mocked. Most tests turn on order: an answer is held back in a promise,
 * something newer happens, and the late answer is released to see what it changes. Failed loads
 * are retried through the recorded alerts. The pay button's test id serves as the sign that
 * something can be bought.
 */
import {act, screen, within} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {createManageablePromise, noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {watchAlerts} from '~/entities/payment/testing/fakePayments'
import {fakeGateway, noNetwork, renderOffer, settle, tap} from '~/entities/payment/testing/renderOffer'
import {setApi} from '~/shared/ui/uikit/components/Toast/toastApi'
import {AutoSelectionPage} from './autoSelection/AutoSelectionPage'
import {ProfileSubscriptionsScreen} from './packages/ProfileSubscriptionsScreen'
import type {SubscriptionsData} from './packages/packageRecords'
import {fetchProfileSubscriptions, ZubService} from './packages/packageRequests'
import {PremiumSubscriptionScreen} from './premium/PremiumSubscriptionScreen'

jest.mock('./packages/packageRequests')
// The history of operations never shows a payment here, so a purchase in these tests can't be
// confirmed from that side.
jest.mock('~/entities/payment/evidence', () => ({
  inHistory: () => ({note: async () => undefined, isShown: async () => false}),
}))
jest.mock('~/entities/payment/showMovedMoney', () => ({showMovedMoney: () => {}}))

const payButton = () => screen.getByTestId('submit_payment_button')
/**
 * Uses queryBy, which gives null where getBy would throw, so that a test can assert the panel's
 * absence.
 */
const hasPayPanel = () => !!screen.queryByTestId('submit_payment_button')
const ofProfile = (profile: object) => ({me: {profile}})

let alerts: ReturnType<typeof watchAlerts>

beforeEach(() => {
  jest.useFakeTimers()
  alerts = watchAlerts()
  // The onboardings have been seen.
  jest.spyOn(StorageService, 'get').mockResolvedValue(true)
  // Jotai's default store outlives a single test, so the profile is set anew before each one.
  getDefaultStore().set(profileAtom, {id: '1'} as never)
})
// Clears what would carry over to the next test: the account, the local storage and the spy on
// StorageService.
afterEach(() => {
  forgetAccount()
  localStorage.clear()
  jest.restoreAllMocks()
})

describe('auto-selection', () => {
  // With neither active nor errorTitle this is an offer, and the stored true from beforeEach takes
  // it past the onboarding to the pay panel.
  const offer = () => ofProfile({autoSpecialistSelectionScreen: {priceInfo: {price: '490', currency: '₽'}}})
  const ACTIVE = ofProfile({autoSpecialistSelectionScreen: {active: {expiresIn: 'Ещё 24 ч'}}})
  const BOUGHT = {buyAutoSelectionSubscription: {success: true, title: 'Готово', description: 'На сутки'}}

  // Hands out both mocks so that a test can change an answer after the screen has been rendered,
  // or count the purchases.
  function setUp() {
    const load = jest.fn<unknown, []>(offer)
    const purchase = jest.fn<unknown, []>(() => BOUGHT)
    fakeGateway({AutoSelectionScreen: load, BuyAutoSelectionSubscription: purchase})
    return {load, purchase}
  }

  // The offer names no label for its buttons.
  async function buy() {
    // Opens the confirmation, which is then accepted. More than one element may read "Купить" by
    // that time, and the last of them is taken.
    await tap(payButton())
    await tap(screen.getAllByText('Купить').at(-1) as Element)
  }

  test('a failed first load is retried, and an answer without the screen is an error page', async () => {
    // The first load fails and the retry brings an account without a profile, which leaves
    // screenData undefined. The words expected below are therefore not from the answer.
    setUp().load.mockImplementationOnce(noNetwork).mockReturnValue({me: {}})
    await renderOffer(AutoSelectionPage)
    act(alerts.pressRetry)
    await settle()
    expect(screen.getByText('Пока премиум недоступен')).toBeTruthy()
  })

  test('what is bought is not sold again when the reload fails', async () => {
    const {load} = setUp()
    await renderOffer(AutoSelectionPage)
    // Set after the render, so the first load has already given the offer and just the reload
    // after the purchase fails.
    load.mockImplementation(noNetwork)
    await buy()
    expect(screen.getByText('Готово')).toBeTruthy()
    expect(hasPayPanel()).toBe(false)
  })

  test('after a lost answer nothing can be paid until the screen has reloaded', async () => {
    const {load, purchase} = setUp()
    await renderOffer(AutoSelectionPage)
    purchase.mockImplementation(noNetwork)
    // A promise that never settles holds the reload open, which keeps the screen in the state
    // between the lost answer and the fresh data.
    load.mockReturnValue(new Promise(() => undefined))
    await buy()
    await tap(payButton())
    // The second tap must not even open the confirmation, let alone send another purchase.
    expect(screen.queryByText('Подтвердите оплату')).toBeNull()
    expect(purchase).toHaveBeenCalledTimes(1)
  })

  test('a purchase that ends after its screen was left is told of, and shown by a screen opened meanwhile', async () => {
    const showToast = jest.fn()
    setApi({showToast, hideToast: noop, destroyToast: noop})
    const {load, purchase} = setUp()
    const answer = createManageablePromise<object>()
    // Keeps the purchase open while the first screen is unmounted and a second one takes its
    // place.
    purchase.mockReturnValue(answer.promise)
    const first = await renderOffer(AutoSelectionPage)
    await buy()
    first.unmount()
    await renderOffer(AutoSelectionPage)

    // Must be set before the answer is released, because the reload that follows the purchase has
    // to find the running period.
    load.mockReturnValue(ACTIVE)
    answer.res(BOUGHT)
    await settle()
    expect(screen.getByText('Ещё 24 ч')).toBeTruthy()
    // Compares the whole list of calls, so a second toast for the same purchase would fail the
    // test as well.
    expect(showToast.mock.calls).toEqual([['Готово\nНа сутки', expect.anything()]])
  })
})

test('premium: an older price is dropped, and a failed one leaves nothing to pay', async () => {
  const priceOf = (price: number) =>
    ofProfile({premiumSubscriptionPrice: {price, currency: '₽', priceText: `За ${price}`}})
  const older = createManageablePromise<object>()
  // The answers are used up in the order of the requests: the held one for all three specialities,
  // 200 after '3' is removed, a failure after '2' is removed, and 100 for the retry.
  const price = jest
    .fn()
    .mockReturnValueOnce(older.promise)
    .mockReturnValueOnce(priceOf(200))
    .mockImplementationOnce(noNetwork)
    .mockReturnValueOnce(priceOf(100))
  const availableSpecialities = ['1', '2', '3'].map(id => ({id, title: id, selected: true}))
  fakeGateway({
    PremiumSubscriptionScreen: () =>
      ofProfile({premiumSubscriptionScreen: {availableSpecialities, activeSpecialities: []}}),
    PremiumSubscriptionPrice: price,
  })
  const remove = (id: string) =>
    tap(within(screen.getByTestId(`premium_speciality_${id}`)).getByRole('button'))

  await renderOffer(PremiumSubscriptionScreen)
  await remove('3')
  // The price of three specialities arrives after two have been chosen, and must not replace the
  // 200 asked for later.
  older.res(priceOf(300))
  await settle()
  expect(screen.getByText('За 200')).toBeTruthy()

  await remove('2')
  // The 200 belonged to the earlier choice, so it may not stay payable once the price of the new
  // choice has failed.
  expect(hasPayPanel()).toBe(false)
  act(alerts.pressRetry)
  await settle()
  expect(screen.getByText('За 100')).toBeTruthy()
})

test('premium: what was chosen for the last period is sold again only as far as it is still on sale', async () => {
  const price = jest.fn(() => ofProfile({premiumSubscriptionPrice: {price: 100, currency: '₽'}}))
  fakeGateway({
    PremiumSubscriptionScreen: () =>
      ofProfile({
        premiumSubscriptionScreen: {
          availableSpecialities: [{id: '1', title: 'Математика'}],
          activeSpecialities: [],
          unavailableSpecialities: [{id: '2', title: 'Физика'}],
          statsPageData: {subscriptionId: 77, specIds: [1, 2], buttonLabel: 'Подключить снова'},
        },
      }),
    PremiumSubscriptionPrice: price,
  })
  await renderOffer(PremiumSubscriptionScreen)
  await tap(screen.getByText('Подключить снова'))
  // Of the stored 1 and 2 only 1 is still available, and it goes out as the string '1'. One call
  // in the list also means that no price was asked for before the press.
  expect(price.mock.calls).toEqual([[expect.objectContaining({specIds: ['1']})]])
})

describe('packages', () => {
  const load = jest.mocked(fetchProfileSubscriptions)
  // The least a page needs: one tariff with limit 10, which gives its card the test id
  // subscription_card_10. The total varies, to tell one answer from another.
  const packagesFor = (total: number) =>
    ({
      services: {selected: [], remoteToggle: {on: false}},
      tariffCategories: [{title: 'Месяц', tariffs: [{id: 1, limit: 10, price: {total, currency: '₽'}}]}],
    }) as unknown as SubscriptionsData

  test('an empty answer is a failed load', async () => {
    load.mockResolvedValueOnce(undefined as never).mockResolvedValueOnce(packagesFor(100))
    await renderOffer(ProfileSubscriptionsScreen)
    act(alerts.pressRetry)
    await settle()
    expect(screen.getByTestId('subscription_card_10')).toBeTruthy()
  })

  test('only the answer to the newest change counts', async () => {
    const older = createManageablePromise<SubscriptionsData>()
    // Three answers in turn: the opening load, the first flip of the switch, which is held back,
    // and the second flip, which gets 300 at once.
    load
      .mockResolvedValueOnce(packagesFor(100))
      .mockReturnValueOnce(older.promise)
      .mockResolvedValueOnce(packagesFor(300))
    await renderOffer(ProfileSubscriptionsScreen)
    await tap(screen.getByRole('switch'))
    await tap(screen.getByRole('switch'))
    older.res(packagesFor(200))
    await settle()
    expect(screen.getByTestId('subscription_card_10').textContent).toBe('300 ₽')
  })

  test('the two questions of a double tap buy once', async () => {
    load.mockResolvedValue(packagesFor(100))
    const purchase = jest.fn(() => ({buy: {success: true}}))
    fakeGateway({Buy: purchase})
    jest.mocked(ZubService.buyFromBalance).mockReturnValue({document: 'mutation Buy', variables: {}})
    await renderOffer(ProfileSubscriptionsScreen)
    // The pay panel exists only for a selected tariff, so the card has to be tapped first.
    await tap(screen.getByTestId('subscription_card_10'))
    await tap(payButton())
    await tap(payButton())
    expect(alerts.shown()).toHaveLength(2)

    // Both questions are already open when the first is accepted. That purchase raises the panel's
    // count from 0 to 1, so the second, asked at 0, does nothing.
    for (const {buttons} of alerts.shown()) {
      act(() => void buttons?.at(-1)?.onPress?.())
      await settle()
    }
    expect(purchase).toHaveBeenCalledTimes(1)
  })
})
