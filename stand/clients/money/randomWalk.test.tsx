/** @jest-environment ./stand/clients/money/quickClock.js */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import {createAppStoreWith, getAppStore} from '@vandro/ke-common/store/getAppStore'
import {setupKeApi} from '@vandro/network/mobileApi/setupKeApi'
import {removeTokens, setToken} from '@vandro/network/session/AuthTokenService'
import {setupNetwork} from '@vandro/network/setupNetwork'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {noop, sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import partition from 'lodash/partition'
import {configureAppStore} from '~/app/store/configureAppStore'
import {loadProfile, profileAtom} from '~/entities/ke-profile-entity'
import {PaymentService} from '~/entities/payment'
import {alert} from '~/platform/alert'
import {appStateHand} from '~/platform/appState/index.web'
import {links} from '~/platform/links'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {type Random, seeded} from '../../domains/board/orders/seeded'
import {createLedger} from '../../ledger/createLedger'
import {marketplaceInProcess} from './inProcess'
import {createIntents, FROM_BALANCE, type Intent, LEAST_TOP_UP} from './intents'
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
const PAYING_OPERATIONS = ['createPayment', 'claimOrder', 'BuyPremiumSubscription']
const LOOKING_OPERATIONS = ['getOrder', 'BalanceTransactions']
/** It has expired: the bank always declines it. */
const USELESS_CARD = 'MIR *7719'

beforeAll(() => {
  process.env.EXPO_PUBLIC_API_ORIGIN = 'http://stand'
  const logger = {debug: noop, info: noop, warn: noop, error: noop}
  setupNetwork(logger, async () => {})
  setupKeApi(async () => {})
})

/** The banks' pages, where he confirms most payments and cancels the others. */
function visitBanks(random: Random) {
  const stay = () => undefined
  const visit = (payment: string) => mockMarketplace.decide(payment, random.chance(0.7) ? 'pay' : 'cancel')
  jest.spyOn(links, 'open').mockImplementation(async address => visit(address.split('?')[1] ?? ''))
  jest.spyOn(rkeNavigation, 'fromHere').mockReturnValue({back: stay, goTo: stay, show: stay})
  jest.spyOn(rkeNavigation, 'getCurrentRoute').mockResolvedValue(undefined)
  jest.spyOn(rkeNavigation, 'goTo').mockImplementation((_name, ...[params]) => {
    const {uri, postData, onUnmount} = Object(params)
    if (!uri) return
    visit(postData)
    setTimeout(onUnmount, random.between(500, 5000))
  })
}

async function walk(seed: number) {
  const random = seeded(seed)
  const atoms = getDefaultStore()
  forgetAccount()
  localStorage.clear()
  await removeTokens()
  createAppStoreWith(configureAppStore)
  const store = await getAppStore()
  const {dispatch} = store
  dispatch(logOutReact())

  mockLatency = () => sleep(random.between(20, 600))
  mockMarketplace = marketplaceInProcess()
  const {world, rules, signIn, overtake, isBehind} = mockMarketplace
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

  visitBanks(random)
  const offer = await during(PaymentService.fetchPaymentMethods({}))
  const methods =
    offer?.paymentMethods.filter(({type, displayName}) => type !== 'cash' && displayName !== USELESS_CARD) ??
    []
  const {topUp, bid, subscription} = createIntents(random, world, marina, store, methods)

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
      if (kind === 'topUp') return money >= LEAST_TOP_UP ? [`topUp ${money}`] : []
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
      // Who has pressed for it again still waits for an answer.
      for (const intent of failed) if (!answersDue.get(intent)) pressed.delete(intent)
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

  const [subscriptions, others] = partition(intents, ({charge}) => charge.startsWith('subscription'))
  const sources = entries().flatMap(({kind, source = ''}) => (kind === 'topUp' ? [source] : []))
  return {
    open: open().map(({charge}) => charge),
    charges: [charges(), others.map(({charge}) => charge)],
    subscriptions: [entries().filter(({kind}) => kind === 'subscription').length, subscriptions.length],
    sources: [
      sources,
      intents.map(({method}) => method).filter(method => method !== FROM_BALANCE.displayName),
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
