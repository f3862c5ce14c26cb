import type {BidData} from '~/entities/order/bid/mobileMethods'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory, type DealStatus} from '../board/createOrderHistory'
import type {Order} from '../board/order'
import {openChatsAfterBid} from '../messenger/orderChats'
import {type DealKind, hasSampleBid, sampleDealsOf} from '../messenger/sampleDeals'
import {createChosenForTml} from '../orderCard/chosenForTml'
import {kindOf, orderIdOf} from '../orderCard/orderKinds'

const GREEN = '#2EB518'
const BID_STATUS = {text: 'Вы откликнулись', color: GREEN}
const DONE_STATUS = {text: 'Заказ выполнен', color: GREEN}
const TAKEN_STATUS = {text: 'Вы взяли заказ', color: GREEN}

/** What the board, the card and the list of chats say of an order. Of the others they say nothing. */
const SAMPLE_STATUSES: Partial<Record<DealKind, DealStatus>> = {
  unreadInBoth: {text: 'Клиент выбрал вас', color: GREEN, theme: 'SUCCESS'},
  chosenTml: {text: 'Клиент выбрал вас и ждёт ответа', color: '#A843D2', theme: 'PURPLE'},
  safeDeal: {text: 'В работе', color: GREEN, theme: 'SUCCESS'},
  heldBid: {text: 'Отклик на проверке', color: '#FFAD0B', theme: 'WARNING'},
  done: DONE_STATUS,
  unpaid: DONE_STATUS,
  closed: {text: 'Клиент выбрал другого специалиста', color: '#999999', theme: 'DISABLED'},
  noChats: {text: 'Отклик ещё не прочитан', color: GREEN},
  plain: BID_STATUS,
}

export interface Bid extends BidData {
  accountId: string
  /** Unix time in seconds. */
  at: number
}

/** Who has answered which order. A specialist answers an order once. */
export function createBids(world: World) {
  const histories = world.use(createOrderHistory)
  const bids: Bid[] = []
  for (const {id} of Object.values(SAMPLE_ACCOUNTS))
    for (const {orderId, kind} of sampleDealsOf(id)) {
      const status = SAMPLE_STATUSES[kind]
      if (status) histories.of(id).statuses.set(orderId, status)
    }
  histories.of(SAMPLE_ACCOUNTS.marina.id).statuses.set(orderIdOf('finished'), DONE_STATUS)

  const of = (accountId: string) => bids.filter(bid => bid.accountId === accountId)

  function find(accountId: string, order: Order): Bid | undefined {
    const order_id = Number(order.id)
    const isDone = kindOf(order) === 'finished' && accountId === SAMPLE_ACCOUNTS.marina.id
    if (isDone || hasSampleBid(accountId, order.id)) return {accountId, order_id, at: order.updatedAt}
    return of(accountId).find(bid => bid.order_id === order_id)
  }

  return {
    /** Without the sample history. */
    of,
    find,
    isTaken: (accountId: string, order: Order) =>
      histories.of(accountId).statuses.get(order.id) === TAKEN_STATUS,

    /** The caller has taken its price. */
    place(account: Account, order: Order, data: BidData) {
      bids.push({...data, accountId: account.id, at: Math.floor(Date.now() / 1000)})
      histories
        .of(account.id)
        .statuses.set(order.id, kindOf(order) === 'autoAssigned' ? TAKEN_STATUS : BID_STATUS)
      world.use(createChosenForTml).delete(account.id, order.id)
      openChatsAfterBid(world, account, order.id, data.nk_comment)
    },

    take(account: Account, order: Order) {
      histories.of(account.id).statuses.set(order.id, TAKEN_STATUS)
      openChatsAfterBid(world, account, order.id)
    },
  }
}
