import {SAMPLE_ACCOUNTS, TRADES} from '../../accounts'
import type {World} from '../../world'
import {type DealKind, sampleDealsOf} from '../messenger/sampleDeals'
import {MARINAS_ALONE, orderIdOf} from '../orderCard/orderKinds'
import {createOrders} from './createOrders'
import {createSuitability} from './createSuitability'
import type {Order} from './order'
import {openStatusOf} from './orders/marks'

/** How far a specialist has come with an order. All that is shown of their deal follows from it. */
export type Stage = keyof typeof STATUSES

interface Status {
  text: string
  color: string
  /** In the list of chats, which colours by themes. */
  theme?: string
}

const GREEN = '#2EB518'
const GREY = '#999999'

const STATUSES = {
  /** The client has chosen the specialist, who takes the order or refuses it in the chat. */
  offered: {text: 'Клиент выбрал вас', color: GREEN, theme: 'SUCCESS'},
  /** The same, with the bid of the commission tariff for an answer. */
  awaited: {text: 'Клиент выбрал вас и ждёт ответа', color: '#A843D2', theme: 'PURPLE'},
  held: {text: 'Отклик на проверке', color: '#FFAD0B', theme: 'WARNING'},
  unread: {text: 'Отклик ещё не прочитан', color: GREEN},
  answered: {text: 'Вы откликнулись', color: GREEN},
  /** The client has chosen the specialist, who has answered. */
  chosen: {text: 'Клиент выбрал вас', color: GREEN, theme: 'SUCCESS'},
  taken: {text: 'Вы взяли заказ', color: GREEN, theme: 'SUCCESS'},
  inWork: {text: 'В работе', color: GREEN, theme: 'SUCCESS'},
  done: {text: 'Заказ выполнен', color: GREEN, theme: 'SUCCESS'},
  lost: {text: 'Клиент выбрал другого специалиста', color: GREY, theme: 'DISABLED'},
} satisfies Record<string, Status>

const REFUSED: Status = {text: 'Вы отказались от заказа', color: GREY, theme: 'DISABLED'}

/** What one specialist did with the orders, by their ids. */
export interface OrderHistory {
  /** Opened the order's card. */
  opened: Set<string>
  /** Saw the order on the board. */
  seen: Set<string>
  refused: Set<string>
  /** Orders of somebody else. */
  closed: Set<string>
  stages: Map<string, Stage>
  /** The agreed prices of the orders whose commission is due when they are done. */
  onCommission: Map<string, number>
  /** What the specialist has said of the clients. */
  reviews: Map<string, ClientReview>
}

export interface ClientReview {
  isPositive: boolean
  tags: string[]
  /** Unix time in milliseconds. */
  at: number
}

export function dealStatusOf({refused, stages}: OrderHistory, orderId: string): Status | undefined {
  const stage = stages.get(orderId)
  return refused.has(orderId) ? REFUSED : stage && STATUSES[stage]
}

/** The order's own status gives way to that of the specialist's deal. */
export const statusOf = (order: Order, history: OrderHistory) =>
  dealStatusOf(history, order.id) ?? openStatusOf(order)

/** Whether the specialist has said yes to the order, by a bid or by taking it. */
export function isAnswered({stages}: OrderHistory, orderId: string) {
  const stage = stages.get(orderId)
  return stage !== undefined && stage !== 'offered' && stage !== 'awaited'
}

/** What the specialist has answered or refused is found among the chats, and no longer on the board. */
export const isOnOffer = (history: OrderHistory, orderId: string) =>
  !isAnswered(history, orderId) && !history.refused.has(orderId) && !history.closed.has(orderId)

/** Whether the specialist has got the order. */
export const isWon = ({stages}: OrderHistory, orderId: string) =>
  ['chosen', 'taken', 'inWork', 'done'].includes(stages.get(orderId) ?? '')

const STAGES_OF_SAMPLES: Record<DealKind, Stage> = {
  unreadInBoth: 'chosen',
  chosenTml: 'awaited',
  safeDeal: 'inWork',
  twelveMessages: 'answered',
  showcase: 'answered',
  leadGeneration: 'answered',
  heldBid: 'held',
  manyUnread: 'answered',
  closed: 'lost',
  noChats: 'unread',
  done: 'done',
  unpaid: 'done',
  plain: 'answered',
}

/** So many orders of a board are new when the stand starts. */
const NEW_AT_START = 14

/** The history of each account, kept until the stand is reset. */
export function createOrderHistory(world: World) {
  const orders = world.use(createOrders)
  const histories = new Map<string, OrderHistory>()

  function begin(accountId: string): OrderHistory {
    const offered = accountId in TRADES ? orders.all().filter(world.use(createSuitability).of(accountId)) : []
    const seen = offered.slice(NEW_AT_START)
    const isMarina = accountId === SAMPLE_ACCOUNTS.marina.id
    const stages = new Map(
      sampleDealsOf(accountId).map(({orderId, kind}) => [orderId, STAGES_OF_SAMPLES[kind]]),
    )
    if (isMarina) stages.set(orderIdOf('toTake'), 'offered').set(orderIdOf('finished'), 'done')
    return {
      // The newcomers have seen none.
      opened: new Set(seen.flatMap(({id}, index) => (index % 3 === 0 ? id : []))),
      seen: new Set(seen.map(({id}) => id)),
      refused: new Set(),
      closed: new Set(isMarina ? [] : MARINAS_ALONE),
      stages,
      onCommission: new Map(),
      reviews: new Map(),
    }
  }

  return {
    of(accountId: string): OrderHistory {
      const history = histories.get(accountId) ?? begin(accountId)
      histories.set(accountId, history)
      return history
    },
  }
}
