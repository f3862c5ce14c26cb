import {waitFor} from '@testing-library/react'
import {setBalanceModal, setSuccessPaymentModal} from '@vandro/ke-common/store/shutters'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {SettingsProfileService} from '~/entities/ke-profile-entity'
import {paymentStore, watchAlerts} from '~/entities/payment/testing/fakePayments'
import {handleBalanceDeepLink, handleOrdersDeepLink} from './pageHandlers'

jest.mock('@vandro/rke-navigation/rkeNavigation')

const {BidOrder, Balance, FillUpBalance, OrderDetails, PremiumSubscriptions, Profile, WebView} = NAVIGATION

/** Stands for a web page that tells a payment when it goes. */
const BANK = 'bank'

afterEach(() => jest.resetAllMocks())

test.each([
  ['without a bid form it opens the tab', [WebView], undefined, [Balance]],
  ["over a bid form it closes the bank's page", [BidOrder, BANK], undefined, ['back']],
  ['under the top-up sheet it leaves the form in place', [BidOrder], setBalanceModal, []],
  ['under the success popup too', [BidOrder], setSuccessPaymentModal, []],
  ['otherwise it shows the balance above the form', [BidOrder], undefined, [FillUpBalance]],
  ["over an order's card it closes the bank's page", [OrderDetails, BANK], undefined, ['back']],
  ["from a promotion's page over a card it opens the tab", [OrderDetails, WebView], undefined, [Balance]],
  ['from a bank in the browser it leaves the card in place', [OrderDetails], setBalanceModal, []],
  ['from the top-up route it stays over the card', [OrderDetails, FillUpBalance], undefined, [FillUpBalance]],
  ['and over a subscription', [PremiumSubscriptions, FillUpBalance, BANK], undefined, ['back']],
  ['a card that was left open keeps nobody from the tab', [OrderDetails], undefined, [Balance]],
])('the balance link: %s', async (_, routes: string[], show, expected) => {
  const store = paymentStore()
  const moves: string[] = []
  const navigation = jest.mocked(rkeNavigation)
  navigation.isAnyOpen.mockImplementation(async (...names) => names.some(name => routes.includes(name)))
  const front = routes.at(-1) ?? ''
  navigation.getCurrentRoute.mockResolvedValue(
    front === BANK
      ? {key: 'front', name: WebView, params: {onUnmount: () => undefined}}
      : {key: 'front', name: front},
  )
  navigation.goTo.mockImplementation((name, ..._params) => void moves.push(name))
  navigation.back.mockImplementation(() => void moves.push('back'))
  if (show) store.dispatch(show({isVisible: true}))

  await handleBalanceDeepLink({fromDeeplink: true}, store)
  expect(moves).toEqual(expected)
})

test('an e-mail address whose confirmation is lost on its way can be confirmed by another try', async () => {
  const alerts = watchAlerts()
  const lost = new Error('Network request failed')
  jest.spyOn(SettingsProfileService, 'confirmEmail').mockRejectedValueOnce(lost).mockResolvedValue(undefined)
  await expect(handleOrdersDeepLink({emailConfirm: '5'}, paymentStore())).rejects.toBe(lost)
  expect(rkeNavigation.goTo).not.toHaveBeenCalled()

  alerts.pressRetry()
  await waitFor(() => expect(rkeNavigation.goTo).toHaveBeenLastCalledWith(Profile, {}))
})
