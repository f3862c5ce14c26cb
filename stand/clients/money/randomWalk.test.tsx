/** @jest-environment-options {"customExportConditions": ["node", "require", "default"]} */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createAppStoreWith, getAppStore} from '@vandro/ke-common/store/getAppStore'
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
import {links} from '~/platform/links'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {bidPriceOf} from '../../domains/bids/bidPrices'
import {createBids} from '../../domains/bids/createBids'
import {createOrders} from '../../domains/board/createOrders'
import {seeded} from '../../domains/board/orders/seeded'
import {kindOf} from '../../domains/orderCard/orderKinds'
import {createPayments} from '../../domains/payments/createPayments'
import {createPremium} from '../../domains/subscriptions/createPremium'
import {createLedger} from '../../ledger/createLedger'
import {appOnStand} from '../appOnStand'

// The seconds that a bank is given, a hundred times shorter.
jest.mock('~/entities/payment/paymentCodes', () => ({
  ...jest.requireActual('~/entities/payment/paymentCodes'),
  PAYMENT_TIMEOUT: 30,
}))

const {marina} = SAMPLE_ACCOUNTS
const STEPS = 150
const WEEK = 604_800
/** Top-ups are larger than any price, so that the ledger tells them apart. */
const LEAST_TOP_UP = 5000
const PAYING_OPERATIONS = ['createPayment', 'claimOrder', 'BuyPremiumSubscription']
const LOOKING_OPERATIONS = ['getOrder', 'BalanceTransactions']

const {stand, signIn} = appOnStand()

/** Something that the specialist wants to pay for once, and only by the method that he has chosen. */
interface Intent {
  method: string
  canPress(): boolean
  press(): unknown
  isDone(): boolean
  /** How the ledger is to name it. */
  charge: string
}

test.each([1, 2, 3, 4])(
  'after slow, lost and refused answers each thing is paid for once, by the chosen method (seed %i)',
  async seed => {
    const random = seeded(seed)
    const atoms = getDefaultStore()
    createAppStoreWith(configureAppStore)
    const {dispatch, getState} = await getAppStore()
    forgetAccount()
    await signIn('marina')
    await dispatch(loadProfile({withScreen: false}))
    const world = stand()
    const ledger = world.use(createLedger)

    const stay = () => undefined
    /** What the specialist does on a bank's page. */
    async function decide(page: string, payment: string) {
      const decision = random.chance(0.7) ? 'pay' : 'cancel'
      await fetch(page, {method: 'POST', body: `${payment}&decision=${decision}`})
    }
    jest.spyOn(links, 'open').mockImplementation(address => {
      const [page = '', payment = ''] = address.split('?')
      return decide(page, payment)
    })
    jest.spyOn(rkeNavigation, 'fromHere').mockReturnValue({back: stay, goTo: stay, show: stay})
    jest.spyOn(rkeNavigation, 'getCurrentRoute').mockResolvedValue(undefined)
    jest.spyOn(rkeNavigation, 'goTo').mockImplementation((_name, ...[params]) => {
      const {uri, postData, onUnmount} = Object(params)
      if (uri) void decide(uri, postData).then(onUnmount)
    })
    jest.spyOn(alert, 'show').mockImplementation(({buttons}) => {
      if (buttons) setTimeout(() => random.pick(buttons).onPress?.(), random.between(0, 60))
    })

    const offer = await PaymentService.fetchPaymentMethods({})
    const methods =
      offer?.paymentMethods.filter(({type, displayName}) => type !== 'cash' && displayName !== 'MIR *7719') ??
      []
    const fromBalance: PaymentMethodRecord = {type: 'fromBalance', displayName: 'С баланса'}
    const orders = world
      .use(createOrders)
      .all()
      .filter(order => kindOf(order) === 'plain' && !world.use(createBids).find(marina.id, order))
    const specialities = ['12', '15', '18', '21']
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
      async function press() {
        await dispatch(loadOrder(order.id))
        // As the pay panel would show it now: another bid may have used up the bonuses.
        const {money} = world.use(createPayments).splitBidPrice(marina, bidPriceOf(order).price)
        const data = {order_id: Number(order.id), requestParams: {moneyPrice: money}}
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
    const open = () => intents.filter(intent => !intent.isDone())
    const start = (intent = topUp()) => {
      intents.push(intent)
      void intent.press()
    }
    const press = () => {
      const waiting = open().filter(intent => intent.canPress())
      if (waiting.length) void random.pick(waiting).press()
    }
    const disturb = (names: string[]) =>
      world.rules.add({
        name: random.pick(names),
        times: 1,
        ...random.pick([
          {drop: 'before'},
          {drop: 'after'},
          {drop: 'after'},
          {drop: 'after', delay: 20},
          {delay: 60},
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
      () =>
        ledger.add(marina.id, {kind: random.pick(['refund', 'commission']), money: random.pick([150, -150])}),
    ]
    for (let step = 0; step < STEPS; step++) {
      random.pick(steps)()
      await sleep(random.between(0, 30))
    }

    world.rules.clear()
    while (open().length) {
      press()
      await sleep(30)
    }
    await sleep(300)

    const entries = ledger.newEntries(marina.id)
    const charges = entries.flatMap(({kind, money, orderId}) => {
      if (kind === 'topUp') return money > LEAST_TOP_UP ? [`topUp ${money}`] : []
      return kind === 'bid' ? [`bid ${orderId}`] : []
    })
    expect(charges.sort()).toEqual(
      intents
        .map(({charge}) => charge)
        .filter(charge => !charge.startsWith('sub'))
        .sort(),
    )
    expect(entries.filter(({kind}) => kind === 'subscription')).toHaveLength(4 - specialities.length)
    const sources = entries.flatMap(({kind, source = ''}) => (kind === 'topUp' ? [source] : []))
    expect(sources.sort()).toEqual(
      intents
        .map(({method}) => method)
        .filter(method => method !== fromBalance.displayName)
        .sort(),
    )
    expect(atoms.get(profileAtom)?.balance).toBe(ledger.balance(marina.id))
  },
)
