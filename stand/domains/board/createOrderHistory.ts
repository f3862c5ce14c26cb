import {SAMPLE_ACCOUNTS, TRADES} from '../../accounts'
import type {World} from '../../world'
import {type DealKind, sampleDealsOf} from '../messenger/sampleDeals'
import {orderIdOf} from '../orderCard/orderKinds'
import {createOrders} from './createOrders'
import {createSuitability} from './createSuitability'
import type {Order} from './order'
import {openStatusOf} from './orders/marks'

/** How far a specialist has come with an order. All that is shown of their deal follows from it. */
export type Stage = keyof typeof STATUSES

interface Status {
  text: string
  color: string
  /** What the card says of the chat once the bid is no longer news. */
  news?: string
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
  held: {
    text: 'Отклик на проверке',
    color: '#FFAD0B',
    theme: 'WARNING',
    news: 'Чат откроется, когда мы проверим отклик.',
  },
  unread: {text: 'Отклик ещё не прочитан', color: GREEN},
  answered: {text: 'Вы откликнулись', color: GREEN},
  /** The client has chosen the specialist, who has answered. */
  chosen: {text: 'Клиент выбрал вас', color: GREEN, theme: 'SUCCESS'},
  taken: {text: 'Вы взяли заказ', color: GREEN, theme: 'SUCCESS', news: 'Договоритесь с клиентом о времени.'},
  inWork: {
    text: 'В работе',
    color: GREEN,
    theme: 'SUCCESS',
    news: 'Всё о работе обсуждайте с клиентом в чате.',
  },
  done: {
    text: 'Заказ выполнен',
    color: GREEN,
    theme: 'SUCCESS',
    news: 'Переписка с клиентом осталась в чате.',
  },
  lost: {
    text: 'Клиент выбрал другого специалиста',
    color: GREY,
    theme: 'DISABLED',
    news: 'Чат с клиентом закрыт.',
  },
} satisfies Record<string, Status>

const REFUSED: Status = {
  text: 'Вы отказались от заказа',
  color: GREY,
  theme: 'DISABLED',
  news: 'Чат с клиентом теперь в архиве.',
}

/** With these the client has decided: for this specialist, or for one whom nobody here knows. */
const DECIDED: (Stage | undefined)[] = ['offered', 'awaited', 'chosen', 'taken', 'inWork', 'done', 'lost']

/** What one specialist did with the orders, by their ids. */
export interface OrderHistory {
  /** Opened the order's card, the latest last. */
  opened: Set<string>
  /** Saw the order on the board. */
  seen: Set<string>
  refused: Set<string>
  /** How far the specialist's own deals have come. Read them by `stageOf`: the client may have chosen somebody else since. */
  stages: Map<string, Stage>
  isTakenByAnother(orderId: string): boolean
  /** The agreed prices of the orders whose commission is due when they are done. */
  onCommission: Map<string, number>
  /** What the specialist has said of the clients. */
  reviews: Map<string, ClientReview>
}

export interface ClientReview {
  author: string
  isPositive: boolean
  /** Chosen from those that the form offers. */
  tags: string[]
  text: string
  /** Unix time in milliseconds. */
  at: number
}

export const stageOf = ({stages, isTakenByAnother}: OrderHistory, orderId: string): Stage | undefined =>
  isTakenByAnother(orderId) ? 'lost' : stages.get(orderId)

export function dealStatusOf(history: OrderHistory, orderId: string): Status | undefined {
  const stage = stageOf(history, orderId)
  return history.refused.has(orderId) ? REFUSED : stage && STATUSES[stage]
}

/** The order's own status gives way to that of the specialist's deal. */
export const statusOf = (order: Order, history: OrderHistory) =>
  dealStatusOf(history, order.id) ?? openStatusOf(order)

/** Whether the specialist has said yes to the order, by a bid or by taking it. */
export function isAnswered({stages}: OrderHistory, orderId: string) {
  const stage = stages.get(orderId)
  return stage !== undefined && stage !== 'offered' && stage !== 'awaited'
}

export const newsOf = (history: OrderHistory, orderId: string) =>
  isAnswered(history, orderId) ? dealStatusOf(history, orderId)?.news : undefined

/** What the specialist has answered or refused is found among the chats, and no longer on the board. */
export const isOnOffer = (history: OrderHistory, orderId: string) =>
  !isAnswered(history, orderId) && !history.refused.has(orderId) && !history.isTakenByAnother(orderId)

/** Whether the client has chosen somebody. */
export const hasChosen = (history: OrderHistory, orderId: string) =>
  DECIDED.includes(stageOf(history, orderId))

/** Whether the specialist has got the order. */
export const isWon = (history: OrderHistory, orderId: string) =>
  ['chosen', 'taken', 'inWork', 'done'].includes(stageOf(history, orderId) ?? '')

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
    // The newcomers have seen none.
    const offered = accountId in TRADES ? orders.all().filter(world.use(createSuitability).of(accountId)) : []
    const seen = offered.slice(NEW_AT_START)
    const stages = new Map(
      sampleDealsOf(accountId).map(({orderId, kind}) => [orderId, STAGES_OF_SAMPLES[kind]]),
    )
    for (const orderId of stages.keys()) {
      const order = orders.byId(orderId)
      // One of its answers is this specialist's.
      if (order) order.answers ||= 1
    }
    if (accountId === SAMPLE_ACCOUNTS.marina.id)
      stages.set(orderIdOf('toTake'), 'offered').set(orderIdOf('finished'), 'done')
    return {
      // Every third one that they have seen.
      opened: new Set(
        seen
          .filter((_, index) => index % 3 === 0)
          .map(({id}) => id)
          .reverse(),
      ),
      seen: new Set(seen.map(({id}) => id)),
      refused: new Set(),
      stages,
      isTakenByAnother: orderId =>
        [...histories].some(
          ([id, {stages, refused}]) =>
            id !== accountId && !refused.has(orderId) && DECIDED.includes(stages.get(orderId)),
        ),
      onCommission: new Map(),
      reviews: new Map(),
    }
  }

  function of(accountId: string): OrderHistory {
    const history = histories.get(accountId) ?? begin(accountId)
    histories.set(accountId, history)
    return history
  }

  // What they have done before shows to everybody from the start.
  for (const {id} of Object.values(SAMPLE_ACCOUNTS)) of(id)

  return {
    of,
    /** What the specialists have said of the client of these orders, the latest first. */
    reviewsOn: (orderIds: string[]) =>
      [...histories.values()]
        .flatMap(({reviews}) => orderIds.flatMap(id => reviews.get(id) ?? []))
        .sort((one, other) => other.at - one.at),
  }
}
