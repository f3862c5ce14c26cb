/*
 * Ties the chat about an order to the state of the specialist's deal. The stage in the order
 * history decides which actions the chat offers; pressing one usually goes through moveDeal and
 * changeDeal, which write the new stage and then redraw the chat from it. Changes to the history
 * therefore have to come before showDeal, which only reads them. changeDeal also compares the
 * standing of the other specialists before and after, and tells those for whom the order was lost
 * or became free.
 */
import {appLink} from '../../appLink'
import type {Account} from '../../contract'
import type {World} from '../../world'
import {createCommissions} from '../balance/createCommissions'
import {createOrderHistory, type Stage, stageOf} from '../board/createOrderHistory'
import type {Chat, ChatAction, ChatState} from '../chats/chat'
import {createChats} from '../chats/createChats'
import {SUPPORT} from '../chats/people'
import {kindOf} from '../orderCard/orderKinds'
import {createOffers} from '../orderOffers/createOffers'
import {announceOrder} from './listEvents'

const REFUSE: ChatAction = {
  _id: 'msngr_r_order_refused',
  name: 'Отказаться от заказа',
  nameShort: 'Отказаться',
}

const BID: ChatAction = {_id: 'msngr_r_zayavka', name: 'Откликнуться'}

export const SUGGEST_MEETING: ChatAction = {
  _id: 'msngr_r_suggest_meeting',
  name: 'Предложить встречу',
  actionType: 'ICEBREAKER',
  actionParams: [{name: 'icebreakerText', value: 'Предлагаю встретиться и всё обсудить. Когда вам удобно?'}],
}

/** What a specialist may do in the chat with the client of an order, as far as they have come with it. */
function actionsFor(world: World, account: Account, orderId: string): ChatAction[] {
  const history = world.use(createOrderHistory).of(account.id)
  const {refused, reviews, onCommission} = history
  const commissions = world.use(createCommissions)
  // A refusal outweighs the stage: the chat of a refused order offers nothing, whatever stage is
  // still recorded for it.
  if (refused.has(orderId)) return []

  const take: ChatAction = {
    _id: 'msngr_r_take',
    name: 'Взять заказ',
    // The run functions look the deal up again when pressed, so they act on its state at that
    // moment and not on the one for which the button was drawn.
    run: () => takeOrder(world, account, orderId),
  }
  const agree: ChatAction = {
    _id: 'msngr_p_p_nazn',
    name: 'Мы договорились',
    run: () => moveDeal(world, account, orderId, 'inWork', 'Вы сообщили, что договорились с клиентом.'),
  }
  const finish: ChatAction = {
    _id: 'msngr_p_p_done',
    name: 'Заказ выполнен',
    run() {
      const price = onCommission.get(orderId)
      // The debt is recorded before moveDeal, because that redraws the chat: actionsFor then finds
      // the debt in toPay and can offer the payment at once. An order without a commission price
      // adds no debt, and its message leaves the terms out.
      if (price) commissions.owe(account.id, orderId, price)
      const terms = price ? ` Комиссия — 15 % от ${price.toLocaleString('ru-RU')} ₽.` : ''
      moveDeal(world, account, orderId, 'done', `Вы сообщили, что выполнили заказ.${terms}`)
    },
  }
  // Ids of debts are compared as text, since order ids are strings here.
  const owed = commissions.of(account.id).toPay.find(({id}) => String(id) === orderId)
  const pay: ChatAction[] = owed
    ? [
        {
          _id: 'msngr_p_p_pay',
          name: `Оплатить комиссию ${owed.sum} ₽`,
          // Paying doesn't alter the stage, so showDeal is enough. It runs after a failed payment
          // as well, to put the reason into the chat.
          run: () =>
            showDeal(
              world,
              account,
              orderId,
              commissions.pay(account.id, owed)
                ? `Комиссия оплачена: ${owed.sum} ₽.`
                : 'На балансе не хватает денег. Пополните его, и комиссию можно будет оплатить здесь.',
            ),
        },
      ]
    : []
  const review: ChatAction = {
    _id: 'client_review',
    name: 'Оставить отзыв о клиенте',
    actionType: 'KE_FORM',
    actionParams: [{name: 'orderId', value: orderId}],
  }
  const hasOffer =
    kindOf({id: orderId}) === 'safeDeal' || world.use(createOffers).onOrder(account.id, orderId)
  const offer: ChatAction[] = hasOffer
    ? [
        {
          _id: 'msngr_r_suggest_offer',
          name: 'Условия работы',
          url: appLink('client_chat', {sub2: orderId, offer_modal_source: 'CHAT'}),
        },
      ]
    : []

  // Actions follow the path of a deal: without a stage one may bid, an offered order can be taken,
  // an agreed one finished. Refusing stays possible until the deal is done. After that only an
  // unpaid commission and a review not yet written are left.
  switch (stageOf(history, orderId)) {
    case undefined:
      return [BID, REFUSE]
    case 'offered':
      return [take, REFUSE]
    // The specialist answers in the chat itself, which costs nothing: the form would ask for the price of a bid.
    case 'awaited':
      return [REFUSE]
    case 'answered':
    case 'chosen':
    case 'taken':
      return [...offer, agree, REFUSE]
    case 'inWork':
      return [...offer, finish, REFUSE]
    case 'done':
      return [...pay, ...(reviews.has(orderId) ? [] : [review])]
    // A lost order ends up here, so its chat has no buttons.
    default:
      return []
  }
}

/** Nobody writes to a client who has chosen somebody else. */
const CLOSED = {writable: false, status: 'CLOSED'}

function stateFor(world: World, account: Account, orderId: string): Partial<ChatState> {
  const isLost = stageOf(world.use(createOrderHistory).of(account.id), orderId) === 'lost'
  // Spreading false adds nothing, so a deal that isn't lost leaves writable and status out of the
  // update. This function can close a chat but never reopens one; changeDeal does that itself.
  return {actions: actionsFor(world, account, orderId), ...(isLost && CLOSED)}
}

/** Brings the chat with the client and the list of chats up to the state of the deal. */
export function showDeal(world: World, account: Account, orderId: string, news?: string) {
  const chats = world.use(createChats)
  const chat = chats.orderChat(account, orderId)
  // A missing or inactive chat is passed over together with its news, but the list is still told
  // about the order below.
  if (chat?.isActive) {
    chats.update(chat, stateFor(world, account, orderId))
    if (news) chats.botWrites(chat, {text: news, isRead: true})
  }
  announceOrder(world, account, orderId)
}

/** Changes a specialist's deal. The others who talk with the client learn whether they have lost the order by it, or may hope again. */
export function changeDeal(
  world: World,
  account: Account,
  orderId: string,
  change: () => void,
  news?: string,
) {
  const chats = world.use(createChats)
  const hasLost = (other: Account) => stageOf(world.use(createOrderHistory).of(other.id), orderId) === 'lost'
  // This must be worked out before change() runs. Afterwards hasLost would give the new standing,
  // both sides of the comparison below would be equal, and nobody would be told.
  const others = chats
    .withClientOf(orderId)
    .filter(({messenger}) => messenger.account.id !== account.id)
    .map(chat => ({chat, other: chat.messenger.account, hadLost: hasLost(chat.messenger.account)}))

  change()
  showDeal(world, account, orderId, news)
  for (const {chat, other, hadLost} of others) {
    // Those whose standing is the same get no message. For example, when the holder moves from
    // 'inWork' to 'done', the others had lost the order before and still have, so their chats stay
    // quiet.
    if (hasLost(other) === hadLost) continue
    // Has to be set here, as stateFor names no writable or status for an order that isn't lost,
    // and the chat would stay closed.
    if (hadLost) chats.update(chat, {writable: true, status: 'ACTIVE'})
    const outcome = hadLost ? 'Клиент снова выбирает специалиста.' : 'Клиент выбрал другого специалиста.'
    showDeal(world, other, orderId, outcome)
  }
}

/** A deal goes on only while the client hasn't chosen somebody else. */
export function moveDeal(world: World, account: Account, orderId: string, stage: Stage, news?: string) {
  const {stages, isTakenByAnother} = world.use(createOrderHistory).of(account.id)
  // When another specialist holds the order the call does nothing: no stage is written and no news
  // appears.
  if (!isTakenByAnother(orderId)) changeDeal(world, account, orderId, () => stages.set(orderId, stage), news)
}

export function takeOrder(world: World, account: Account, orderId: string) {
  // The chats come first for two reasons: moveDeal needs a chat to write its news into, and the
  // client's greeting is added only while the stage is still 'offered'.
  openOrderChats(world, account, orderId)
  moveDeal(world, account, orderId, 'taken', 'Вы взяли заказ. Договоритесь с клиентом о времени.')
}

export const openSupportChat = (world: World, account: Account, orderId: string) =>
  world
    .use(createChats)
    .openOrderChat(account, orderId, {type: 'MSNGR_ADMIN_PREP', partner: SUPPORT, icebreakers: []})

/** A chat that is there already stays as it is. */
export const openClientChat = (world: World, account: Account, orderId: string): Chat =>
  world.use(createChats).openOrderChat(account, orderId, stateFor(world, account, orderId))

/** Gives the chat with the client, beside which there is one with support. */
export function openOrderChats(world: World, account: Account, orderId: string): Chat {
  const chat = openClientChat(world, account, orderId)
  const history = world.use(createOrderHistory).of(account.id)
  // Only an empty chat gets the greeting, so opening the chats again doesn't repeat it.
  if (!chat.messages.length && stageOf(history, orderId) === 'offered')
    world.use(createChats).clientWrites(chat, 'Здравствуйте! Понравилась ваша анкета. Возьмётесь?')
  openSupportChat(world, account, orderId)
  return chat
}
