/**
 * @jest-environment ./stand/clients/money/quickClock.js
 * @jest-environment-options {"customExportConditions": ["node", "require", "default"]}
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import {createAppStoreWith, getAppStore} from '@vandro/ke-common/store/getAppStore'
import {setupKeApi} from '@vandro/network/mobileApi/setupKeApi'
import {removeTokens, setToken} from '@vandro/network/session/AuthTokenService'
import {setupNetwork} from '@vandro/network/setupNetwork'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {noop, sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {configureAppStore} from '~/app/store/configureAppStore'
import {loadProfile, profileAtom} from '~/entities/ke-profile-entity'
import {createOrderIsBiddingSelector, loadOrder, sendBid, sendBidWithPayment} from '~/entities/order'
import {type PaymentMethodRecord, PaymentService, PaymentType} from '~/entities/payment'
import {createTopUp} from '~/modules/balance/topUp/createTopUp'
import {isPurchaseUnderWayAtom, purchase} from '~/modules/payment'
import {useBuyPremiumSubscriptionMutation} from '~/modules/subscriptions/premium/premium.generated'
import {alert} from '~/platform/alert'
import {appStateHand} from '~/platform/appState/index.web'
import {links} from '~/platform/links'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {usualBidPriceOf} from '../../domains/bids/bidPrices'
import {createOrderHistory, isOnOffer} from '../../domains/board/createOrderHistory'
import {createOrders} from '../../domains/board/createOrders'
import {seeded} from '../../domains/board/orders/seeded'
import {kindOf} from '../../domains/orderCard/orderKinds'
import {createPremium} from '../../domains/subscriptions/createPremium'
import {createLedger} from '../../ledger/createLedger'
import {marketplaceInProcess} from './inProcess'
import {seeds} from './seeds'

let mockMarketplace: ReturnType<typeof marketplaceInProcess>
let mockLatency: () => Promise<void>
jest.mock('~/platform/http', () => ({
  async httpFetch(url: string, init?: RequestInit) {
    await mockLatency()
    const answer = await mockMarketplace.answer(url, init)
    await mockLatency()
    return answer
  },
}))

const {marina} = SAMPLE_ACCOUNTS
const STEPS = 150
const WEEK = 604_800
/** Top-ups are larger than any price, so that the ledger tells them apart. */
const LEAST_TOP_UP = 5000
const PAYING_OPERATIONS = ['createPayment', 'claimOrder', 'BuyPremiumSubscription']
const LOOKING_OPERATIONS = ['getOrder', 'BalanceTransactions']
const SPECIALITIES = ['12', '15', '18', '21']
/** It has expired: the bank always declines it. */
const USELESS_CARD = 'MIR *7719'

/** Something that the specialist wants to pay for once, and only by the method that he has chosen. */
interface Intent {
  method: string
  canPress(): boolean
  press(): unknown
  isDone(): boolean
  /** How the ledger is to name it. */
  charge: string
}

beforeAll(() => {
  process.env.EXPO_PUBLIC_API_ORIGIN = 'http://stand'
  const logger = {debug: noop, info: noop, warn: noop, error: noop}
  setupNetwork(logger, async () => {})
  setupKeApi(async () => {})
})

async function walk(seed: number) {
  const random = seeded(seed)
  const atoms = getDefaultStore()
  forgetAccount()
  localStorage.clear()
  await removeTokens()
  createAppStoreWith(configureAppStore)
  const {dispatch, getState} = await getAppStore()
  dispatch(logOutReact())

  mockLatency = () => sleep(random.between(20, 600))
  mockMarketplace = marketplaceInProcess()
  const {world, rules, signIn, decide, overtake, isBehind} = mockMarketplace
  await setToken(signIn(marina))
  const ledger = world.use(createLedger)
  // With bonuses, each bid would change the price of the others while their money is at the bank.
  ledger.add(marina.id, {kind: 'correction', money: 0, bonus: -1_000_000})
  const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
  const during = async <Result,>(work: Promise<Result>) => {
    let result: {value: Result} | undefined
    void work.then(value => {
      result = {value}
    })
    while (!result) await pass(100)
    return result.value
  }
  await during(dispatch(loadProfile({withScreen: false})))

  const stay = () => undefined
  const visitBank = (payment: string) => decide(payment, random.chance(0.7) ? 'pay' : 'cancel')
  jest.spyOn(links, 'open').mockImplementation(async address => visitBank(address.split('?')[1] ?? ''))
  jest.spyOn(rkeNavigation, 'fromHere').mockReturnValue({back: stay, goTo: stay, show: stay})
  jest.spyOn(rkeNavigation, 'getCurrentRoute').mockResolvedValue(undefined)
  jest.spyOn(rkeNavigation, 'goTo').mockImplementation((_name, ...[params]) => {
    const {uri, postData, onUnmount} = Object(params)
    if (!uri) return
    visitBank(postData)
    setTimeout(onUnmount, random.between(500, 5000))
  })

  const offer = await during(PaymentService.fetchPaymentMethods({}))
  const methods =
    offer?.paymentMethods.filter(({type, displayName}) => type !== 'cash' && displayName !== USELESS_CARD) ??
    []
  const fromBalance: PaymentMethodRecord = {type: 'fromBalance', displayName: 'С баланса'}
  const orders = world
    .use(createOrders)
    .all()
    .filter(
      order => kindOf(order) === 'plain' && isOnOffer(world.use(createOrderHistory).of(marina.id), order.id),
    )
  const specialities = [...SPECIALITIES]
  let lastTopUp = LEAST_TOP_UP

  function topUp(): Intent {
    const method = random.pick(methods)
    const money = ++lastTopUp
    const form = createTopUp(false)
    form.setAmount(String(money))
    return {
      method: method.displayName,
      canPress: () => !atoms.get(form.isCheckingPaymentStatusAtom),
      press: () => dispatch(form.pay(method, {moneyPrice: money})),
      isDone: () => atoms.get(form.amountAtom) === '',
      charge: `topUp ${money}`,
    }
  }

  function bid(): Intent {
    const order = random.pick(orders)
    orders.splice(orders.indexOf(order), 1)
    const method = random.pick([
      fromBalance,
      fromBalance,
      ...methods.filter(({type}) => type !== 'sbpCanSave'),
    ])
    let isSent = false
    const onSent = () => {
      isSent = true
    }
    const data = {order_id: Number(order.id), requestParams: {moneyPrice: usualBidPriceOf(order).price}}
    async function press() {
      await dispatch(loadOrder(order.id))
      await dispatch(
        method === fromBalance ? sendBid(data, onSent) : sendBidWithPayment(method, data, onSent),
      )
    }
    return {
      method: method.displayName,
      canPress: () => !createOrderIsBiddingSelector(order.id)(getState()),
      press,
      isDone: () => isSent,
      charge: `bid ${order.id}`,
    }
  }

  function subscription(): Intent | undefined {
    const specIds = specialities.splice(0, 1)
    if (!specIds.length) return
    const price = world.use(createPremium).price({specIds, duration: WEEK}).price ?? 0
    const isActive = () =>
      world
        .use(createPremium)
        .screen(marina.id, '')
        .activeSpecialities?.some(speciality => speciality?.id === specIds[0]) ?? false
    const request = {payInfo: '', amount: {value: String(price)}, moneyPrice: price}
    const buy = async (checkTransaction: boolean) =>
      (
        await useBuyPremiumSubscriptionMutation.fetcher({
          prepId: marina.id,
          specIds,
          duration: WEEK,
          price,
          checkTransaction,
        })()
      ).buyPremiumSubscription
    return {
      method: fromBalance.displayName,
      canPress: () => !atoms.get(isPurchaseUnderWayAtom),
      press: () =>
        dispatch(
          purchase({
            paymentType: PaymentType.PREMIUM_SUBSCRIPTION,
            paymentMethod: fromBalance,
            requestParams: request,
            buy,
            onResult: noop,
            onPaidAtOnce: noop,
            reload: noop,
          }),
        ),
      isDone: isActive,
      charge: `subscription ${specIds[0]}`,
    }
  }

  const intents: Intent[] = []
  /** What the specialist has found in his bank: he wants it no more, whatever the app knows of it. */
  const found = new Set<Intent>()
  const pressed = new Set<Intent>()
  /** The same may be pressed again before the first press has been answered. */
  const answersDue = new Map<Intent, number>()
  const open = () => intents.filter(intent => !intent.isDone() && !found.has(intent))
  async function pressFor(intent: Intent) {
    const countAnswers = (change: number) => {
      answersDue.set(intent, (answersDue.get(intent) ?? 0) + change)
      return answersDue.get(intent)
    }
    pressed.add(intent)
    countAnswers(1)
    await intent.press()
    if (countAnswers(-1) === 0) pressed.delete(intent)
  }
  const start = (intent = topUp()) => {
    intents.push(intent)
    void pressFor(intent)
  }
  const press = () => {
    const waiting = open().filter(intent => intent.canPress())
    if (waiting.length) void pressFor(random.pick(waiting))
  }

  const entries = () => ledger.newEntries(marina.id)
  const charges = () =>
    entries().flatMap(({kind, money, orderId}) => {
      if (kind === 'topUp') return money > LEAST_TOP_UP ? [`topUp ${money}`] : []
      return kind === 'bid' ? [`bid ${orderId}`] : []
    })
  /** Told of the risk, he looks into his bank first, and pays again only what surely hasn't gone through. */
  function mayBePaid() {
    const isPaid = ({charge, isDone}: Intent) => charges().includes(charge) || isDone()
    for (const intent of open()) if (isPaid(intent)) found.add(intent)
    return isBehind() || [...pressed].some(isPaid)
  }
  jest.spyOn(alert, 'show').mockImplementation(({message, buttons}) => {
    if (!buttons) return
    const isRisky = /дважды/.test(message ?? '')
    const failed = [...pressed]
    async function answer() {
      await sleep(random.between(0, 6000))
      const button = isRisky ? buttons?.[mayBePaid() ? 0 : 1] : random.pick(buttons ?? [])
      // "Ещё раз" is a press for the same thing, and may lead to the question too.
      for (const intent of failed) pressed.add(intent)
      button?.onPress?.()
      await sleep(60_000)
      for (const intent of failed) pressed.delete(intent)
    }
    void answer()
  })

  const disturb = (names: string[]) =>
    rules.add({
      name: random.pick(names),
      times: 1,
      ...random.pick([
        {drop: 'before'},
        {drop: 'after'},
        {drop: 'after'},
        {drop: 'after', delay: 2000},
        {delay: 6000},
        {status: 500},
      ] as const),
    })

  const steps = [
    () => start(),
    () => start(bid()),
    () => start(bid()),
    () => start(subscription()),
    press,
    press,
    press,
    () => disturb(PAYING_OPERATIONS),
    () => disturb(PAYING_OPERATIONS),
    () => disturb(LOOKING_OPERATIONS),
    () => overtake(random.pick(PAYING_OPERATIONS), random.between(1000, 20_000)),
    () =>
      ledger.add(marina.id, {kind: random.pick(['refund', 'commission']), money: random.pick([150, -150])}),
  ]
  for (let step = 0; step < STEPS; step++) {
    random.pick(steps)()
    await pass(random.between(0, 3000))
  }

  rules.clear()
  for (let step = 0; open().length && step < 1000; step++) {
    press()
    await pass(3000)
  }
  // What the server did after the last look is found when the specialist comes back to the app.
  for (const state of ['background', 'active'] as const) appStateHand.state(state)
  await pass(30_000)

  const sources = entries().flatMap(({kind, source = ''}) => (kind === 'topUp' ? [source] : []))
  return {
    open: open().map(({charge}) => charge),
    charges: [charges(), intents.map(({charge}) => charge).filter(charge => !charge.startsWith('sub'))],
    subscriptions: [
      entries().filter(({kind}) => kind === 'subscription').length,
      SPECIALITIES.length - specialities.length,
    ],
    sources: [
      sources,
      intents.map(({method}) => method).filter(method => method !== fromBalance.displayName),
    ],
    balance: [atoms.get(profileAtom)?.balance, ledger.balance(marina.id)],
  }
}

afterEach(() => {
  jest.clearAllTimers()
  jest.restoreAllMocks()
})

test.each(seeds(4))(
  'after slow, lost and refused answers each thing is paid for once, by the chosen method (seed %i)',
  async seed => {
    jest.useFakeTimers({now: Date.UTC(2026, 5, 1, 9), doNotFake: ['nextTick', 'queueMicrotask']})
    const {open, charges, subscriptions, sources, balance} = await walk(seed)
    expect(open).toEqual([])
    for (const [actual, wanted] of [charges, sources]) expect(actual?.sort()).toEqual(wanted?.sort())
    for (const [actual, wanted] of [subscriptions, balance]) expect(actual).toBe(wanted)
  },
)
