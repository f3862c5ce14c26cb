/*
 * Checks that a chat is closed to a specialist who isn't part of it, and that a client's answer
 * waits for a burst of messages to end. Both tests go through openChat, which builds a new world
 * with a published order and its chat, so nothing carries over from one to the other.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createOrders} from '../board/createOrders'
import {domain} from '.'
import {createChats} from './createChats'
import {wakeClients} from './wakeClients'

function openChat() {
  const world = createWorld(() => {})
  const chats = world.use(createChats)
  const orderId = world.use(createOrders).publish()[0]?.id ?? ''
  return {world, chats, orderId, chat: chats.openOrderChat(SAMPLE_ACCOUNTS.marina, orderId)}
}

test('another specialist neither sees a chat nor acts in it', async () => {
  const {world, chats, chat, orderId} = openChat()
  const {id: messageId} = chats.specialistWrites(chat, 'Здравствуйте')
  const {query, mutation} = domain(world)
  const andrey = {account: SAMPLE_ACCOUNTS.andrey, token: '', headers: {}}
  const page = {messengerType: 'ORDER', messengerExtId: orderId, chatId: chat.id, page: {last: 30}}

  expect(query?.messengerChatMessages?.(page, andrey)).toBeNull()
  for (const name of ['sendMessage', 'editMessage', 'deleteMessage', 'addMessageReaction']) {
    const input = {chatId: chat.id, messageId, text: 'чужое'}
    expect(await mutation?.[name]?.({input}, andrey)).toEqual({published: false})
  }
})

test('a woken client reads and gives one answer to several quick messages', () => {
  // Has to come before the world is made, so that what the waking schedules lands on the fake
  // clock and runAllTimers can play it out at once.
  jest.useFakeTimers()
  const {world, chats, chat} = openChat()
  world.use(wakeClients)
  chats.specialistWrites(chat, 'Здравствуйте')
  chats.specialistWrites(chat, 'Когда вам удобно?')
  jest.runAllTimers()
  jest.useRealTimers()

  // The client has read both messages and written once, and nobody has read that answer yet.
  expect(chat.messages.map(({author, readBy}) => [author.type, readBy.length])).toEqual([
    ['PROFILE', 1],
    ['PROFILE', 1],
    ['CLIENT', 0],
  ])
})
