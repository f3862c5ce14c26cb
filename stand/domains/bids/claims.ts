/*
 * Takes bids on orders, charges for them and places them. offerOf states the price and any reason
 * to refuse, sales.take collects the money, and bids.place records the bid. A direct bid goes this
 * way through claim, and one paid through a bank goes through the purchase that is registered with
 * the payments. Both look for an earlier bid first, because charging comes before placing and a
 * repeat would otherwise be paid twice.
 */
import type {BidData, ClaimAnswer} from '~/entities/order/bid/mobileMethods'
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import {TRADES} from '../../accounts'
import type {Caller, MobileOperations} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import type {NewEntry} from '../../ledger/entry'
import {Refusal} from '../../refusal'
import type {World} from '../../world'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import type {Order} from '../board/order'
import {kindOf, type OrderKind} from '../orderCard/orderKinds'
import {createPayments} from '../payments/createPayments'
import {createSales, NOT_PAID, newPrice, type Offer, type Refused, refusalOf} from '../payments/createSales'
import {DECLINED, offeredMethods} from '../payments/offeredMethods'
import {createPackages} from '../subscriptions/createPackages'
import {bidPriceOf, CONTACT_PRICE, usualBidPriceOf} from './bidPrices'
import {isDisabled} from './bidsShare'
import {createBids, namedPriceOf} from './createBids'
import {bidFormsOf} from './slides'

/** So many first bids are counted in the chat of a newcomer. */
const NEWCOMER_BIDS = 3

/** By this number the app knows that somebody else has the order. */
const BUSY_ID = 100500

/** Why an order takes no bid. */
const REFUSALS: Partial<Record<OrderKind, Refused>> = {
  paused: {title: 'Клиент приостановил заказ', message: 'Отклик не отправлен. Загляните позже.'},
  arepl: {title: 'Отклик не отправлен', message: 'Клиент уже получил достаточно откликов.'},
}
const BUSY = {title: 'Заказ уже занят', message: 'Клиент выбрал другого специалиста.'}
const NO_DEPOSIT = {
  title: 'Отклик не отправлен',
  message: 'На балансе меньше денег, чем нужно для этого заказа.',
}

const UNPAID = {
  title: 'Оплата не получена',
  message: 'Отклик уйдёт клиенту, как только банк подтвердит платёж.',
}

/** Every way of answering an order. A bid that comes again, as after a lost answer, is confirmed and costs nothing. */
export function claims(world: World): MobileOperations {
  const orders = world.use(createOrders)
  const bids = world.use(createBids)
  const ledger = world.use(createLedger)
  const payments = world.use(createPayments)
  const sales = world.use(createSales)

  function orderOf(id: number) {
    const order = orders.byId(String(id))
    if (!order) throw new Refusal({id: 404, title: 'No such order', detail: 'Заказ не найден.'})
    return order
  }

  // The new bid is already placed when this is asked, so the counter still shows for the third bid
  // and is gone at the fourth. Accounts with an entry in TRADES don't count as newcomers.
  const placed = ({account}: Caller): ClaimAnswer => ({
    success: true,
    showBidCounter: !(account.id in TRADES) && bids.of(account.id).length <= NEWCOMER_BIDS,
  })

  // An order can be taken for everybody by its kind, or lost for this specialist alone by the
  // history.
  const isBusy = (order: Order, {account}: Caller) =>
    kindOf(order) === 'busy' || stageOf(world.use(createOrderHistory).of(account.id), order.id) === 'lost'

  const hasBid = (bid: BidData, {account}: Caller) => !!bids.find(account.id, orderOf(bid.order_id))

  /** Bonuses pay their share only where the pay panel has shown it. */
  function costOf(bid: BidData, {account}: Caller) {
    // The price that the bid names matters for the kind "exactPrice", whose cost is reckoned from
    // it.
    const {price} = bidPriceOf(world, account, orderOf(bid.order_id), namedPriceOf(bid))
    return bid.requestParams ? payments.splitBidPrice(account, price) : {money: price}
  }

  // The cost can be handed in, as claimPpkOrder does with its fixed sum. Otherwise it is worked
  // out from the bid.
  function offerOf(
    bid: BidData,
    caller: Caller,
    cost: Pick<NewEntry, 'money' | 'bonus'> = costOf(bid, caller),
  ): Offer {
    const order = orderOf(bid.order_id)
    // The first reason that holds is given: a busy order, then a missing deposit, then what the
    // kind of order forbids.
    const offer: Offer = {
      price: {kind: 'bid', orderId: order.id, subject: order.title, ...cost},
      refusal: isBusy(order, caller)
        ? BUSY
        : isDisabled(world, order, caller)
          ? NO_DEPOSIT
          : REFUSALS[kindOf(order)],
      // Ties a payment to this offer by the order that its bid names, so money meant for another
      // order does not match.
      isFor: ({claimOrderParams}) => claimOrderParams?.order_id === bid.order_id,
    }
    // Drawn from the price without a named one, as bidsShareOf does for the record, so the hash of
    // a form that is still valid is found here.
    const forms = bidFormsOf(order, bidPriceOf(world, caller.account, order), '')
    const hashes = Object.values(forms).map(form => form.bidSlideData?.price_hsh)
    // A form drawn at an older price has a hash that is no longer on offer, and the bid is refused
    // with the new price. A refusal found above stays, since ??= fills only an empty place. A bid
    // without a hash is not checked.
    if (bid.price_hsh && !hashes.includes(bid.price_hsh)) offer.refusal ??= newPrice(offer.price)
    return offer
  }

  /** Takes the price and places the bid, or gives why not. */
  function buy(bid: BidData, caller: Caller): Refused | undefined {
    const refused = sales.take(caller.account.id, offerOf(bid, caller), {
      price: bid.requestParams?.moneyPrice,
      checkTransaction: bid.checkTransaction,
    })
    // Must come before the package and the bid are touched, so that a refused sale leaves both as
    // they were. A payment that has not arrived gets a text of its own about bids.
    if (refused) return refused === NOT_PAID ? UNPAID : refused
    const order = orderOf(bid.order_id)
    // Counted down only after the sale: bidPriceOf gave the price 0 because the package still had
    // a bid left. Taken off earlier, the last bid of a package would be charged to the balance.
    const paying = world.use(createPackages).packageFor(caller.account.id, order)
    // A bid that is free anyway, as for the kind "standard", uses up nothing.
    if (paying && usualBidPriceOf(order).price > 0) paying.left--
    bids.place(caller.account, order, bid)
  }

  function claim(bid: BidData, caller: Caller): ClaimAnswer {
    // A repeated bid skips the purchase altogether and gets the same answer as a new one.
    const refused = hasBid(bid, caller) ? undefined : buy(bid, caller)
    if (!refused) return placed(caller)
    // Most reasons travel as an alert inside a normal answer. A busy order is thrown as an error
    // instead, because the app tells it by its id.
    if (!isBusy(orderOf(bid.order_id), caller)) return {alert: refused}
    throw new Refusal({
      id: BUSY_ID,
      title: 'Order is busy',
      detail: `${refused.title}\n${refused.message}`,
    })
  }

  // Makes a handler of payment requests out of a function that works on a bid, so the check for a
  // missing bid stands in one place.
  const withBid =
    <Answer>(act: (bid: BidData, caller: Caller) => Answer) =>
    ({claimOrderParams}: CreatePaymentRequest, caller: Caller) => {
      if (!claimOrderParams) throw new Refusal({id: 400, title: 'The payment carries no bid'})
      return act(claimOrderParams, caller)
    }

  // The flag is set on a copy, so the bid inside the payment request stays as it came.
  const claimPaid = withBid((bid, caller) => claim({...bid, checkTransaction: true}, caller))
  payments.addPurchase({
    isFor: request => Boolean(request.claimOrder),
    answerUnpaid: withBid((bid, caller) => (hasBid(bid, caller) ? placed(caller) : undefined)),
    offerOf: withBid(offerOf),
    onPaidAtOnce: claimPaid,
    // A refusal waits for the bid that the app sends after the page: nobody would read it now.
    onPaidOnPage: withBid((bid, caller) => {
      // Asks for the refusal first without taking money. When the bid has been placed in the
      // meantime, nothing is bought and the late money stays on the balance.
      if (!hasBid(bid, caller) && !refusalOf(offerOf(bid, caller), bid.requestParams?.moneyPrice))
        buy({...bid, checkTransaction: true}, caller)
    }),
  })

  return {
    claimOrder: claim,

    claimPpkOrder(bid, caller) {
      const {account} = caller
      if (hasBid(bid, caller)) return {}
      const order = orderOf(bid.order_id)
      // Only the kind "infoSlide" costs anything here. With a sum of 0 the card id below becomes 0
      // too, whatever card the bid names.
      const money = kindOf(order) === 'infoSlide' ? CONTACT_PRICE : 0
      const offer = offerOf(bid, caller, {money})
      // 0 is the balance.
      const cardId = money && Number(bid.bank_card_id)
      const card = offeredMethods(world, caller).find(({record}) => record.cardId === cardId)
      // A card that is not among the offered methods, or that can't be charged at once, is
      // declined before any entry is made.
      if (cardId && card?.road !== 'atOnce') throw new Refusal(DECLINED)

      // With a card only the reasons to refuse are read, as its money is booked below. Without
      // one, sales.take both checks and charges.
      const refused = card ? refusalOf(offer, undefined) : sales.take(account.id, offer, {})
      if (refused) throw new Refusal({id: 403, title: 'No bid is taken', detail: refused.message})
      if (card) {
        // Two entries that cancel out, +90 from the card and -90 for the contact, so the history
        // shows both and the balance ends where it was.
        ledger.add(account.id, {kind: 'topUp', money, source: card.record.displayName})
        ledger.add(account.id, {...offer.price, money: -money})
      }
      bids.place(account, order, bid)
      return {}
    },

    assignPrepToOrder({order_id}, {account}) {
      const order = orderOf(order_id)
      // Taking an order costs nothing, so its stage in the history is the only condition.
      if (stageOf(world.use(createOrderHistory).of(account.id), order.id) !== 'offered')
        throw new Refusal({id: 403, title: 'The order is not offered'})
      bids.take(account, order)
      return {}
    },

    calcPrice({order_id, nk_stoim}, {account}) {
      if (!nk_stoim) return {}
      const order = orderOf(order_id)
      // For 1800 on an "exactPrice" order, with no package or subscription, this is 126 against a
      // base of 140, and the old price is shown. When the two are equal it is left out.
      const {price} = bidPriceOf(world, account, order, nk_stoim)
      // No bonuses are taken off this price, so what it was before them is of no interest here.
      const {base} = usualBidPriceOf(order, nk_stoim)
      return {
        s4price: `При цене ${nk_stoim} ₽ отклик стоит ${price} ₽`,
        old_price: price < base ? `${base} ₽` : undefined,
      }
    },

    addEvent: () => ({}),
  }
}
