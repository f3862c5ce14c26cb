/*
 * Gives the app's three ways of spending money, a top-up, a bid and a subscription, one common
 * shape that a caller can press and then look up in the ledger. `createIntents` is bound to one
 * account and one app store, and draws from sums, orders and specialities that it uses up, so no
 * two intents share a `charge`. A caller asks `canPress`, calls `press` and waits for `isDone`.
 * Random picks come from the given `random`, so the order of the calls is part of what a seed
 * yields.
 */
import type {AppStore} from '@vandro/ke-common/store/types'
import {mutationCall} from '@vandro/network/plainRequest'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {createOrderIsBiddingSelector, loadOrder, sendBid, sendBidWithPayment} from '~/entities/order'
import {type PaymentMethodRecord, PaymentType} from '~/entities/payment'
import {createTopUp} from '~/modules/balance/topUp/createTopUp'
import {isPurchaseUnderWayAtom, purchase} from '~/modules/payment'
import {BuyPremiumSubscriptionDocument} from '~/modules/subscriptions/premium/premium.generated'
import type {Account} from '../../contract'
import {usualBidPriceOf} from '../../domains/bids/bidPrices'
import {createOrderHistory, isOnOffer} from '../../domains/board/createOrderHistory'
import {createOrders} from '../../domains/board/createOrders'
import type {Random} from '../../domains/board/orders/seeded'
import {kindOf} from '../../domains/orderCard/orderKinds'
import {createPremium} from '../../domains/subscriptions/createPremium'
import type {World} from '../../world'

/** Something that the specialist wants to pay for once, and only by the method that he has chosen. */
export interface Intent {
  method: string
  canPress(): boolean
  press(): unknown
  isDone(): boolean
  /** How the ledger is to name it. */
  charge: string
}

/** The shortest subscription, in seconds. */
const WEEK = 604_800
/** Larger than any price, so that the ledger tells a top-up from the money of a purchase. */
export const LEAST_TOP_UP = 5000
/**
 * `bid` recognises this method by identity, so an equal copy would be sent down the way of outside
 * payments.
 */
export const FROM_BALANCE: PaymentMethodRecord = {type: 'fromBalance', displayName: 'С баланса'}

/** Each call is for another sum, order or speciality. The methods are those that the marketplace offers. */
export function createIntents(
  random: Random,
  world: World,
  {id: accountId}: Account,
  {dispatch, getState}: AppStore,
  methods: PaymentMethodRecord[],
) {
  // Jotai's default store, so the app's code has to keep these atoms there for `canPress` to see a
  // payment under way.
  const atoms = getDefaultStore()
  const history = world.use(createOrderHistory).of(accountId)
  const premium = world.use(createPremium)
  // Chosen once, when the intents are created. `filter` makes a new array, so taking orders out of
  // it later leaves the world's own list alone.
  const orders = world
    .use(createOrders)
    .all()
    .filter(order => kindOf(order) === 'plain' && isOnOffer(history, order.id))
  const specialities = ['12', '15', '18', '21']
  let nextTopUp = LEAST_TOP_UP

  return {
    topUp(): Intent {
      const method = random.pick(methods)
      // The first top-up is 5000, the next 5001 and so on, which makes the sum alone enough to
      // tell them apart.
      const money = nextTopUp++
      const form = createTopUp(false)
      form.setAmount(String(money))
      return {
        method: method.displayName,
        canPress: () => !atoms.get(form.isCheckingPaymentStatusAtom),
        press: () => dispatch(form.pay(method, {moneyPrice: money})),
        // The form starts with its amount filled in, and an emptied field counts as the sign of a
        // finished payment.
        isDone: () => atoms.get(form.amountAtom) === '',
        charge: `topUp ${money}`,
      }
    },

    bid(): Intent {
      const order = random.pick(orders)
      // Taken out at once, even if the bid is never pressed, so each call leaves one order fewer
      // to pick from.
      orders.splice(orders.indexOf(order), 1)
      // Listing the balance twice makes it likelier: beside three other methods it holds two of
      // the five places.
      const method = random.pick([
        FROM_BALANCE,
        FROM_BALANCE,
        ...methods.filter(({type}) => type !== 'sbpCanSave'),
      ])
      let isSent = false
      const onSent = () => {
        isSent = true
      }
      const bid = {order_id: Number(order.id), requestParams: {moneyPrice: usualBidPriceOf(order).price}}
      return {
        method: method.displayName,
        canPress: () => !createOrderIsBiddingSelector(order.id)(getState()),
        async press() {
          await dispatch(loadOrder(order.id))
          await dispatch(
            method === FROM_BALANCE ? sendBid(bid, onSent) : sendBidWithPayment(method, bid, onSent),
          )
        },
        // Set by the `onSent` callback alone, so a press that ends without it leaves the bid
        // undone.
        isDone: () => isSent,
        charge: `bid ${order.id}`,
      }
    },

    /** Nothing once he has them all. */
    subscription(): Intent | undefined {
      // One speciality per call, so the fifth call finds none and returns undefined.
      const speciality = specialities.shift()
      if (!speciality) return
      const specIds = [speciality]
      const price = premium.price({specIds, duration: WEEK}).price ?? 0
      const order = {prepId: accountId, specIds, duration: WEEK, price}
      return {
        method: FROM_BALANCE.displayName,
        // This atom is shared by purchases, unlike the top-up's, which belongs to its own form.
        canPress: () => !atoms.get(isPurchaseUnderWayAtom),
        press: () =>
          dispatch(
            purchase({
              paymentType: PaymentType.PREMIUM_SUBSCRIPTION,
              paymentMethod: FROM_BALANCE,
              requestParams: {payInfo: '', amount: {value: String(price)}, moneyPrice: price},
              // `purchase` supplies `checkTransaction` and may build the request with it, while
              // the rest of the order stays the same.
              requestFor: checkTransaction =>
                mutationCall(BuyPremiumSubscriptionDocument, {...order, checkTransaction}),
              onResult: noop,
              onPaidAtOnce: noop,
              reload: noop,
            }),
          ),
        // The callbacks above do nothing, so the marketplace itself is asked whether the
        // speciality has become active.
        isDone: () =>
          premium.screen(accountId, '').activeSpecialities?.some(active => active?.id === speciality) ??
          false,
        charge: `subscription ${speciality}`,
      }
    },
  }
}
