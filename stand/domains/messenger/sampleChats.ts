/*
 * Fills an account's chats with prepared conversations. Each sample deal first gets its chats
 * through the same functions that serve real actions, and addDeal then writes messages and adjusts
 * the state according to the deal's kind. Times are counted back from the present by the age of
 * the deal, so the list comes out in the order of the deals' places. One account additionally gets
 * chats for orders reached from their cards.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Account} from '../../contract'
import {DAY} from '../../dates'
import type {World} from '../../world'
import type {Chat} from '../chats/chat'
import {createChats} from '../chats/createChats'
import {showcase} from '../chats/showcase'
import {orderIdOf} from '../orderCard/orderKinds'
import {createFilters} from './createFilters'
import {openClientChat, openOrderChats, openSupportChat, SUGGEST_MEETING} from './orderChats'
import {ageOfDeal, type SampleDeal, sampleDealsOf, UNLISTED_ORDER_ID} from './sampleDeals'

const MINUTE = 60_000

/** The specialist and the client in turns. */
const TALK = [
  'Здравствуйте! Могу взяться за ваш заказ. Расскажете подробнее?',
  'Добрый день! Спасибо за отклик. Сколько это будет стоить?',
  'Как в моей анкете, без доплат.',
  'Подходит. Когда вы могли бы начать?',
  'Могу в четверг после обеда или в субботу утром.',
  'Давайте в субботу. В десять будет удобно?',
  'Да, в десять удобно.',
  'Отлично. Нужно что-нибудь подготовить заранее?',
  'Ничего особенного, всё необходимое у меня есть.',
  'Хорошо. Тогда накануне напишу, чтобы подтвердить.',
  'Договорились!',
]

const REMINDERS = [
  'Вы здесь?',
  'Забыли уточнить одну деталь',
  'Планы немного поменялись',
  'Ответьте, пожалуйста, когда сможете',
]

/** The conversations that an account has when the stand starts. */
export function addSampleChats(world: World, account: Account) {
  for (const deal of sampleDealsOf(account.id)) addDeal(world, account, deal)
  if (account.id !== SAMPLE_ACCOUNTS.marina.id) return

  // The order cards that lead to a chat.
  const chats = world.use(createChats)
  chats.clientWrites(
    openOrderChats(world, account, orderIdOf('tariffs')),
    'Здравствуйте! Посмотрите, пожалуйста, мой заказ.',
  )
  chats.clientWrites(openOrderChats(world, account, orderIdOf('finished')), {
    text: 'Спасибо за работу!',
    isRead: true,
    at: Date.now() - 2 * DAY,
  })
  // These chats exist but are to stay out of the lists, so they are unlisted after they have been
  // opened.
  for (const orderId of [orderIdOf('tariffs'), orderIdOf('finished'), UNLISTED_ORDER_ID]) {
    world.use(createFilters).unlist(account, orderId)
  }
}

function addDeal(world: World, account: Account, deal: SampleDeal) {
  const {orderId, kind, place} = deal
  const chats = world.use(createChats)
  const chat = openClientChat(world, account, orderId)
  // Lead generation has no chat with support, so later uses of support have to allow for
  // undefined.
  const support = kind === 'leadGeneration' ? undefined : openSupportChat(world, account, orderId)
  const endsAt = Date.now() - ageOfDeal(deal)

  function talk(count: number) {
    TALK.slice(0, count).forEach((text, turn) => {
      // Even turns belong to the specialist and odd ones to the client, a minute apart, the last a
      // minute before endsAt. All eleven lines thus begin 11 minutes before it, still after the
      // bid, which ageOfBid puts 12 minutes before.
      chats.write(chat, turn % 2 ? chat.partner : chat.me, {
        text,
        isRead: true,
        at: endsAt - (count - turn) * MINUTE,
      })
    })
  }
  const unread = (where: Chat, text: string) => chats.clientWrites(where, {text, at: endsAt})

  switch (kind) {
    case 'unreadInBoth':
      // Five lines end with the specialist's proposal of a day, so the unread messages that follow
      // read as the client's reply.
      talk(5)
      if (support) unread(support, 'Клиент выбрал вас. Если нужна помощь с заказом, напишите нам.')
      unread(chat, 'Давайте в субботу')
      return unread(chat, 'В десять будет удобно?')
    case 'safeDeal':
    case 'done':
    case 'unpaid':
      return talk(TALK.length)
    case 'chosenTml':
      chats.update(chat, {writable: false})
      return chats.clientWrites(chat, {
        text: 'Здравствуйте! Понравилась ваша анкета. Возьмётесь?',
        isRead: true,
        at: endsAt,
      })
    case 'showcase':
      // The extra action goes before those that the chat got from its deal; replacing the list
      // would lose them.
      chats.update(chat, {actions: [SUGGEST_MEETING, ...chat.actions]})
      return showcase(chats, chat)
    case 'twelveMessages':
      // The eleven lines of the talk and the one below make twelve.
      talk(TALK.length)
      return chats.specialistWrites(chat, {text: 'До встречи в субботу.', isRead: true, at: endsAt})
    case 'leadGeneration':
      // Changes the partner in place, so the id and online status are visible wherever that object
      // is used.
      Object.assign(chat.partner, {extUserId: `session${orderId}`, isOnline: true})
      return chats.specialistWrites(chat, {text: TALK[0], at: endsAt})
    case 'heldBid':
      chats.update(chat, {writable: false})
      return chats.botWrites(chat, {text: 'Проверим отклик и отправим его клиенту', isRead: true, at: endsAt})
    case 'manyUnread':
      talk(7)
      // The number in brackets keeps the repeated texts apart: count 1 takes the second reminder,
      // count 4 the first, and so on up to 70.
      for (let count = 1; count <= 70; count++)
        unread(chat, `${REMINDERS[count % REMINDERS.length]} (${count})`)
      return
    case 'closed':
      talk(4)
      return chats.update(chat, {writable: false, status: 'CLOSED'})
    case 'noChats':
      // Goes through a copy, so that removing chats can't disturb the loop.
      return [...chat.messenger.chats].forEach(chats.removeChat)
    default:
      // Gives from 2 to 11 lines, never more than TALK has: place 10 leaves a remainder of 0 and
      // gets 2, place 14 gets 6.
      return talk(2 + (place % (TALK.length - 1)))
  }
}
