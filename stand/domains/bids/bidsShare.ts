/*
 * Puts together what an order's record says about bidding for one specialist: the price, the
 * forms, an earlier answer and a bar for want of a deposit. bidsShareOf gathers this from the
 * bids, prices, history and confirmed conditions of the world on each call. isDisabled also serves
 * the code that takes bids, so the screen and the check follow one rule.
 */
import type {DisabledBid, OrderFullView} from '~/entities/order/OrderRecord'
import type {Caller} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {siteOf} from '../../siteOf'
import type {World} from '../../world'
import {createOrderHistory, isAnswered} from '../board/createOrderHistory'
import type {Order} from '../board/order'
import {kindOf, type OrderKind} from '../orderCard/orderKinds'
import {confirmedPriceOf} from '../standard/conditions'
import {bidPriceOf} from './bidPrices'
import {createBids} from './createBids'
import {ANSWERED_FORMS, bidFormsOf} from './slides'

/**
 * For these kinds is_lidgen is false. A new kind of order counts as one with a pay panel until it
 * is listed here.
 */
const WITHOUT_PAY_PANEL: OrderKind[] = ['exactPrice', 'standard', 'toTake', 'autoAssigned', 'arepl']

const DEPOSIT = 50_000

/**
 * With 49 999 on the balance such an order is barred, with 50 000 it is open. Other kinds ask for
 * no deposit.
 */
export const isDisabled = (world: World, order: Order, {account}: Caller) =>
  kindOf(order) === 'disabled' && world.use(createLedger).balance(account.id) < DEPOSIT

interface BidsShare {
  is_lidgen: boolean
  full_view: Pick<OrderFullView, 'bidForms' | 'price' | 'disabled' | 'arepl' | 'last_zayavka'>
}

/** What an order's record says about bids, for one specialist. */
export function bidsShareOf(world: World, order: Order, caller: Caller): BidsShare {
  const bids = world.use(createBids)
  const kind = kindOf(order)
  const site = siteOf(caller)
  const bid = bids.find(caller.account.id, order)
  const bidPrice = bidPriceOf(world, caller.account, order)
  // The promo mark needs a price below the base. For a price of 126 and a base of 140 it is
  // "discount", for equal sums it is absent.
  const {base, price} = bidPrice
  // Kept apart from the bid: an order may count as answered with no bid found, and then
  // last_zayavka is present with an empty date and comment.
  const hasAnswered = isAnswered(world.use(createOrderHistory).of(caller.account.id), order.id)
  return {
    is_lidgen: !WITHOUT_PAY_PANEL.includes(kind),
    full_view: {
      price: {price, base_price: base, rub: '₽', bidPromoType: price < base ? 'discount' : undefined},
      bidForms: bid
        ? ANSWERED_FORMS
        : bidFormsOf(order, bidPrice, site, confirmedPriceOf(world, caller.account.id, order.id)),
      last_zayavka: hasAnswered ? {date: bid?.at, comment: bid?.nk_comment} : undefined,
      disabled: isDisabled(world, order, caller) ? disabledOf(site) : undefined,
      arepl:
        kind === 'arepl'
          ? {title: 'Клиент уже получил достаточно откликов и выбирает специалиста.'}
          : undefined,
    },
  }
}

/**
 * The sum in the text comes from the constant that isDisabled compares with, so the two change
 * together.
 */
const disabledOf = (site: string): DisabledBid => ({
  type: 'deposit',
  background: '#FFE5BE',
  title: [{type: 'text', text: 'Нельзя откликнуться'}],
  extraText: [
    {
      type: 'text',
      text: `Для заказов этого клиента нужно не меньше ${DEPOSIT.toLocaleString('ru-RU')} ₽ на балансе.`,
    },
    {type: 'link', text: 'Подробнее об условиях', href: `${site}/documents/raznoe/oferta/`},
  ],
  button: {text: 'Пополнить баланс', action: {id: 'open_balance_modal'}},
})
