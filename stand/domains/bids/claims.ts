import type {BidData, ClaimAnswer} from '~/entities/order/bid/mobileMethods'
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Caller, MobileOperations} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {Refusal} from '../../refusal'
import type {World} from '../../world'
import {createOrders} from '../board/createOrders'
import type {Order} from '../board/order'
import {kindOf} from '../orderCard/orderKinds'
import {createPayments} from '../payments/createPayments'
import {DECLINED, offeredMethods} from '../payments/offeredMethods'
import {bidPriceOf, CONTACT_PRICE} from './bidPrices'
import {isDisabled} from './bidsShare'
import {createBids} from './createBids'
import {bidFormsOf} from './slides'

const NEWCOMER_BIDS = 3

const BUSY = {
  id: 100500,
  title: 'Order is busy',
  detail: 'Заказ уже занят\nКлиент только что выбрал другого специалиста.',
}
const PAUSED = {
  title: 'Клиент приостановил заказ',
  message: 'Отклик не отправлен, деньги не списаны. Загляните позже.',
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

  function orderOf(id: number) {
    const order = orders.byId(String(id))
    if (!order) throw new Refusal({id: 404, title: 'No such order', detail: 'Заказ не найден.'})
    return order
  }

  const placed = ({account}: Caller): ClaimAnswer => ({
    success: true,
    showBidCounter: account.id !== SAMPLE_ACCOUNTS.marina.id && bids.of(account.id).length <= NEWCOMER_BIDS,
  })

  /** The answer to a bid for which no money may move. */
  function answerUnpaid(bid: BidData, caller: Caller): ClaimAnswer | undefined {
    const order = orderOf(bid.order_id)
    const kind = kindOf(order)
    if (bids.find(caller.account.id, order)) return placed(caller)
    if (kind === 'busy') throw new Refusal(BUSY)
    if (kind === 'paused') return {alert: PAUSED}
    if (kind === 'arepl' || isDisabled(world, order, caller)) return {success: false}
    const offers = Object.values(bidFormsOf(order, '')).map(form => form.bidSlideData?.price_hsh)
    if (bid.price_hsh && !offers.includes(bid.price_hsh)) {
      throw new Refusal({
        id: 409,
        title: 'Stale price',
        detail: 'Цена отклика изменилась. Откройте заказ заново.',
      })
    }
  }

  const entryOf = (order: Order) => ({kind: 'bid' as const, orderId: order.id, subject: order.title})

  /** Bonuses pay their share only where the pay panel has shown it. */
  function chargeOf(order: Order, bid: BidData, {account}: Caller) {
    const {price} = bidPriceOf(order, bid.nk_stoim ?? bid.nk_stoim_min)
    return {
      ...entryOf(order),
      ...(bid.requestParams ? payments.splitBidPrice(account, price) : {money: price}),
    }
  }

  function placePaidByCard(bid: BidData, caller: Caller): ClaimAnswer {
    const order = orderOf(bid.order_id)
    if (bids.find(caller.account.id, order)) return placed(caller)
    const isForOrder = (request: CreatePaymentRequest) => request.claimOrderParams?.order_id === bid.order_id
    if (!payments.chargeCompleted(caller.account.id, isForOrder, chargeOf(order, bid, caller)))
      return {alert: UNPAID}
    bids.place(caller.account, order, bid)
    return placed(caller)
  }

  const withBid =
    <Answer>(act: (bid: BidData, caller: Caller) => Answer) =>
    ({claimOrderParams}: CreatePaymentRequest, caller: Caller) => {
      if (!claimOrderParams) throw new Refusal({id: 400, title: 'The payment carries no bid'})
      return act(claimOrderParams, caller)
    }

  payments.addPurchase({
    isFor: request => Boolean(request.claimOrder),
    answerUnpaid: withBid(answerUnpaid),
    onPaidAtOnce: withBid(placePaidByCard),
    onPaidOnPage: withBid(placePaidByCard),
  })

  return {
    claimOrder(bid, caller) {
      const unpaid = answerUnpaid(bid, caller)
      if (unpaid) return unpaid
      if (bid.checkTransaction) return placePaidByCard(bid, caller)
      const order = orderOf(bid.order_id)
      const charge = chargeOf(order, bid, caller)
      if (charge.money > 0) ledger.charge(caller.account.id, charge)
      bids.place(caller.account, order, bid)
      return placed(caller)
    },

    claimPpkOrder(bid, caller) {
      const {account} = caller
      const unpaid = answerUnpaid(bid, caller)
      if (unpaid?.success) return {}
      if (unpaid) throw new Refusal({id: 403, title: 'No bids are taken', detail: unpaid.alert?.message})
      const order = orderOf(bid.order_id)
      if (kindOf(order) === 'infoSlide') {
        const charge = {...entryOf(order), money: CONTACT_PRICE}
        const cardId = Number(bid.bank_card_id)
        if (cardId) {
          const card = offeredMethods(world, caller).find(({record}) => record.cardId === cardId)
          if (card?.road !== 'atOnce') throw new Refusal(DECLINED)
          ledger.add(account.id, {kind: 'topUp', money: CONTACT_PRICE, source: card.record.displayName})
          ledger.add(account.id, {...charge, money: -CONTACT_PRICE})
        } else ledger.charge(account.id, charge)
      }
      bids.place(account, order, bid)
      return {}
    },

    assignPrepToOrder({order_id}, {account}) {
      const order = orderOf(order_id)
      if (kindOf(order) !== 'toTake') throw new Refusal({id: 403, title: 'The order is not offered'})
      bids.take(account, order)
      return {}
    },

    calcPrice({order_id, nk_stoim}) {
      if (!nk_stoim) return {}
      const {base, price} = bidPriceOf(orderOf(order_id), nk_stoim)
      return {
        s4price: `При цене ${nk_stoim} ₽ отклик стоит ${price} ₽`,
        old_price: price < base ? `${base} ₽` : undefined,
      }
    },

    addEvent: () => ({}),
  }
}
