/*
 * Renders the whole pay panel against a faked answer of the server and drives it through clicks,
 * price changes and balance changes. setUp holds the server spy, the onSubmit mock and the mounted
 * view for one test; show mounts or rerenders and then settles, so the checks after it see a
 * finished load unless the test holds one open. The outcome is read from what onSubmit was given
 * or from what is on the screen. The profile's balance and the chosen method live in jotai's
 * default store, outside the rendered tree, and would outlast a test without the cleanup in
 * afterEach.
 */
import {PortalProvider} from '@gorhom/portal'
import {act, fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getBalanceModal} from '@vandro/ke-common/store/shutters'
import {logger} from '@vandro/ke-logger'
import {createManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {Provider} from 'react-redux'
import {profileAtom} from '~/entities/ke-profile-entity'
import {
  chosenMethodAtom,
  noteTopUp,
  type PaymentMethodsAnswer,
  PaymentService,
  PaymentType,
  showMovedMoney,
} from '~/entities/payment'
import {fakeMethod, paymentStore, watchAlerts} from '~/entities/payment/testing/fakePayments'
import {appStateHand} from '~/platform/appState/index.web'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {PaymentForm, type PaymentFormProps} from './PaymentForm'

// The low-balance part of the panel calls this when the app returns to the foreground. Here it
// does nothing until a test gives it a body.
jest.mock('~/entities/payment/showMovedMoney', () => ({showMovedMoney: jest.fn()}))

/**
 * Marked as main, so it is what pays in the tests below as long as nothing else was chosen.
 */
const BALANCE = fakeMethod('fromBalance', {mainVariant: true})
/**
 * Alike in type and name and different only in cardId, so that a comparison by name would take one
 * for the other.
 */
const [CARD, TWIN_CARD] = [1, 2].map(cardId => fakeMethod('savedCard', {displayName: 'VISA', cardId}))
const NEW_CARD = fakeMethod('newCardCanSave')
const SBP = fakeMethod('sbpCanSave')

/**
 * A deep copy for each call keeps the shared constants from being altered, so methods have to be
 * compared by content and not by identity. googlePay is in the list to show that the panel drops
 * it.
 */
const offer = (fields?: Partial<PaymentMethodsAnswer>) =>
  structuredClone({
    paymentMethods: [fakeMethod('googlePay'), BALANCE, CARD, TWIN_CARD, NEW_CARD, SBP],
    balance: 1000,
    ...fields,
  }) as PaymentMethodsAnswer

/**
 * Runs the timers due within half a second and the promise callbacks between them. The clock is
 * faked, so loads and animations that wait on timers stand still without it.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(500))

/**
 * The row that choose looks up by position may be absent. Then nothing is clicked, and the test
 * fails at its own expectation.
 */
async function press(element: Element | undefined) {
  if (element) fireEvent.click(element)
  await settle()
}

const pressPay = () => press(screen.getByTestId('submit_payment_button'))

/**
 * The name of the selected method also stands in the panel itself, so only matches inside the
 * sheet count. Position tells apart rows of the same name, and without the last press the choice
 * would not be handed on.
 */
async function choose(name: string, position = 0) {
  await press(screen.getByTestId('payment_method_selector'))
  const sheet = screen.getByTestId('payment_methods_sheet')
  await press(screen.getAllByText(name).filter(row => sheet.contains(row))[position])
  await press(screen.getByText('Сохранить'))
}

function setUp(answer = offer()) {
  const {store, getState} = paymentStore()
  // Each load gets its own copy, as it would over a network. Tests replace this answer later to
  // change what the next load brings.
  const server = jest
    .spyOn(PaymentService, 'fetchPaymentMethods')
    .mockImplementation(async () => structuredClone(answer))
  const onSubmit = jest.fn()
  const panel = (props?: Partial<PaymentFormProps>) => (
    <Provider store={store}>
      <PortalProvider>
        <PaymentForm
          paymentType={PaymentType.OTCLICK}
          price={100}
          currency="₽"
          orderId="7"
          buttonText="Оплатить"
          onSubmit={onSubmit}
          {...props}
        />
      </PortalProvider>
    </Provider>
  )
  // While a view exists, show rerenders it and the panel keeps its state. After hide, the next
  // show mounts a new one.
  let view: ReturnType<typeof renderInKit> | undefined
  // Props don't add up over calls: each call starts from the defaults above and overrides just
  // what it names.
  async function show(props?: Partial<PaymentFormProps>) {
    if (view) view.rerender(panel(props))
    else view = renderInKit(panel(props))
    await settle()
  }
  function hide() {
    view?.unmount()
    view = undefined
  }
  return {show, hide, server, onSubmit, getState}
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  forgetAccount()
  jest.restoreAllMocks()
})

// In floating point 70.1 - 50 is 20.099999999999994, so 20.1 can come out only if the difference
// is rounded.
test('what is shown, handed on and reported is the price less the bonus, to the kopeck', async () => {
  const events = recordEvents()
  const {show, onSubmit} = setUp(offer({bonus: {value: 50}}))
  await show({price: 70.1})
  await pressPay()

  expect(screen.getByTestId('payment_amount').textContent).toBe('20,1 ₽')
  expect(onSubmit.mock.calls).toEqual([
    [BALANCE, {moneyPrice: 20.1, bonusPrice: 50, currency: '₽', orderId: '7'}],
  ])
  expect(events.paramsOf('PaymentPayClick')).toMatchObject([
    {
      price: 20.1,
      price_bonus: 50,
      payment_type: 'otclick',
      payment_available_methods: expect.not.arrayContaining(['googlePay']),
    },
  ])
})

test('a balance that is short takes the button away and names the missing sum', async () => {
  await setUp(offer({balance: 50})).show({price: 70.1})
  expect(screen.getByText(/Не хватает 20,1 ₽/)).toBeTruthy()
  expect(screen.queryByTestId('submit_payment_button')).toBeNull()
})

test('only the load for the newest price counts, and nothing is paid before it has come', async () => {
  const {show, server, onSubmit} = setUp()
  const [older, newer] = [
    createManageablePromise<PaymentMethodsAnswer>(),
    createManageablePromise<PaymentMethodsAnswer>(),
  ]
  // This first load uses the usual answer. The two held ones are queued after it, so the price of
  // 200 takes the older and 300 the newer.
  await show()
  server.mockReturnValueOnce(older.promise).mockReturnValueOnce(newer.promise)
  await show({price: 200})
  await show({price: 300})

  // The older answer comes while the load for 300 is still open. Had it counted, the next press
  // would have handed on 300 - 20 = 280; the one call expected is 300 - 30 = 270.
  older.res(offer({bonus: {value: 20}}))
  await settle()
  await pressPay()
  newer.res(offer({bonus: {value: 30}}))
  await settle()
  await pressPay()
  expect(onSubmit.mock.calls).toMatchObject([[BALANCE, {moneyPrice: 270}]])
})

test('after a failed load nothing can be paid until a retry has succeeded', async () => {
  jest.spyOn(logger, 'error').mockReturnValue()
  const alerts = watchAlerts()
  const {show, server, onSubmit} = setUp()
  // Fails the first load alone; the retry gets the usual answer again.
  server.mockRejectedValueOnce(new Error('Network request failed'))
  await show()
  await pressPay()
  expect(onSubmit).not.toHaveBeenCalled()

  act(() => alerts.pressRetry())
  await settle()
  await pressPay()
  expect(onSubmit).toHaveBeenCalledTimes(1)
})

test('the very card that was chosen stays through a change of the price, and only while it is offered', async () => {
  const {show, server, onSubmit} = setUp()
  await show()
  await choose('VISA', 1)
  await show({price: 200})
  await pressPay()
  // The chosen card is gone from this offer, so the main method takes over, although another
  // stands before it.
  server.mockResolvedValue(offer({paymentMethods: [NEW_CARD, BALANCE]}))
  await show({price: 300})
  await pressPay()

  expect(onSubmit.mock.calls.map(([method]) => method)).toEqual([TWIN_CARD, BALANCE])
})

// Where the question was asked, the extra holds the answer but neither bonus nor currency. The
// last row is asked nothing and gets both.
test.each([
  [PaymentType.BALANCE, NEW_CARD, 'Не сейчас', {saveCard: false}],
  [PaymentType.BALANCE, SBP, 'Привязать', {saveSBP: true}],
  [PaymentType.ZUBS, SBP, undefined, {bonusPrice: 0, currency: '₽'}],
])(
  'kind %i by %j: the question about saving is answered once with %s',
  async (paymentType, method, button, extra) => {
    const {show, onSubmit} = setUp(offer({paymentMethods: [method]}))
    await show({paymentType})
    await pressPay()
    if (button) {
      // The wanted button comes first and then both again, all clicked within one act as in a
      // hasty double tap. Only the first answer may reach onSubmit.
      const buttons = [screen.getByText(button), ...screen.getAllByText(/^(Не сейчас|Привязать)$/)]
      act(() => void buttons.map(each => fireEvent.click(each)))
    }
    expect(onSubmit.mock.calls).toEqual([[method, {...extra, moneyPrice: 100, orderId: '7'}]])
  },
)

test('a bid by a new fast payment opens the top-up with that method, and once the money is there the balance pays', async () => {
  const {show, onSubmit, getState} = setUp()
  await show({buttonContent: amount => `Откликнуться ${amount} ₽`})
  await choose('sbpCanSave')
  await press(screen.getByText('Пополнить баланс'))
  // The balance of 1000 holds no debt to add, so the top-up is for the plain price of 100.
  expect(getBalanceModal(getState())).toEqual({isVisible: true, orderId: '7', amount: 100})
  // The method is stored for the balance kind too, where the top-up looks for its own choice.
  expect(getDefaultStore().get(chosenMethodAtom(PaymentType.BALANCE))).toEqual(SBP)

  await act(async () => noteTopUp('7'))
  await pressPay()
  expect(onSubmit.mock.calls.map(([method]) => method)).toEqual([BALANCE])
})

test.each(['VISA', 'sbpCanSave'])(
  'what has become free is not paid by %s, which was chosen at a price',
  async method => {
    const {show, onSubmit} = setUp()
    await show()
    await choose(method)
    // At zero the panel makes up a balance method itself instead of taking the offered one, so
    // just its type is compared.
    await show({price: 0})
    await pressPay()
    expect(onSubmit.mock.calls).toMatchObject([[{type: 'fromBalance'}, {moneyPrice: 0}]])
  },
)

const setBalance = (balance: number) =>
  act(() => getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true, balance}))

test('the balance stays chosen when a top-up changes the sum that it is named by', async () => {
  const withBalance = (balance: number) =>
    offer({balance, paymentMethods: [NEW_CARD, fakeMethod('fromBalance', {displayName: `${balance} ₽`})]})
  // Set before mounting, because the panel takes the balance it finds then as the known one and
  // ignores a change from undefined.
  setBalance(50)
  const {show, server, onSubmit} = setUp(withBalance(50))
  await show()
  await choose('50 ₽')

  // The new answer must be in place before the balance changes, since that change starts the load.
  server.mockResolvedValue(withBalance(550))
  setBalance(550)
  await settle()
  await pressPay()
  expect(onSubmit.mock.calls).toMatchObject([[{type: 'fromBalance'}, {}]])
})

test('money that is spent elsewhere takes no chosen method away', async () => {
  setBalance(1050)
  const {show} = setUp()
  await show()
  await choose('sbpCanSave')
  // The balance falls from 1050 to 550. That still covers the price of 100, but only a rise counts
  // as money that has come.
  setBalance(550)
  await settle()
  expect(screen.getByText('Пополнить баланс')).toBeTruthy()
})

test('money that comes late takes the place of what was to bring it, as the server then offers', async () => {
  setBalance(50)
  const mainIs = (main: typeof SBP) => ({
    paymentMethods: [BALANCE, SBP].map(each => ({...each, mainVariant: each === main})),
  })
  const {show, server, onSubmit} = setUp(offer(mainIs(SBP)))
  await show()
  expect(screen.getByText('Пополнить баланс')).toBeTruthy()

  server.mockResolvedValue(offer(mainIs(BALANCE)))
  // A rise from 50 to 550 covers the price of 100, so the top-up method is done with and the
  // reload selects anew.
  setBalance(550)
  await settle()
  await pressPay()
  expect(onSubmit.mock.calls.map(([{type}]) => type)).toEqual(['fromBalance'])
})

test('a choice outlives its panel, and is that of this order and this account', async () => {
  const {show, hide, onSubmit} = setUp()
  await show()
  await choose('VISA', 1)
  // Order 7 finds its card again in a new panel; order 8 has no choice of its own and falls back
  // to the balance.
  for (const orderId of ['7', '8']) {
    hide()
    await show({orderId})
    await pressPay()
  }
  hide()
  forgetAccount()
  await show()
  await pressPay()
  expect(onSubmit.mock.calls.map(([method]) => method)).toEqual([TWIN_CARD, BALANCE, BALANCE])
})

test('a panel that lacks money learns of a top-up elsewhere', async () => {
  const {show, server} = setUp(offer({balance: 50}))
  const setBalance = (balance: number) =>
    act(() => getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true, balance}))
  setBalance(50)
  await show()
  expect(screen.getByText(/Не хватает 50/)).toBeTruthy()

  server.mockResolvedValue(offer({balance: 550}))
  setBalance(550)
  await settle()
  expect(screen.queryByText(/Не хватает/)).toBeNull()
})

test('after a top-up the old balance asks for no money while the new one is being loaded', async () => {
  const {show, server} = setUp(offer({balance: 50}))
  await show()
  expect(screen.getByText(/Не хватает 50/)).toBeTruthy()

  // A load that never ends keeps the panel in its loading state for the rest of the test.
  server.mockReturnValue(new Promise(() => {}))
  act(() => noteTopUp('7'))
  await settle()
  expect(screen.queryByText(/Не хватает/)).toBeNull()
})

test('it also asks for what has come while the app was away', async () => {
  const {show, server} = setUp(offer({balance: 50}))
  setBalance(50)
  await show()
  expect(screen.getByText(/Не хватает 50/)).toBeTruthy()

  server.mockResolvedValue(offer({balance: 550}))
  // Stands for the profile being refreshed on return: the balance rises, and the panel's
  // subscription to it starts the reload.
  jest.mocked(showMovedMoney).mockImplementation(async () => setBalance(550))
  act(() => appStateHand.state('background'))
  act(() => appStateHand.state('active'))
  await settle()
  expect(screen.queryByText(/Не хватает/)).toBeNull()
})
