/*
 * Plays several specialists against each other over one order, to check that the deal of one shows
 * correctly in the board, card and chat of the rest. openOrder builds a fresh world for each test
 * and returns helpers that bid, press a chat button and read what an account sees. The helpers
 * look the chat up at every call, because it may not exist until the account has bid. Steps within
 * a test build on each other, so their order matters.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Account, Caller} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {createWorld} from '../../world'
import {claims} from '../bids/claims'
import {createOrders} from '../board/createOrders'
import {findOrders} from '../board/findOrders'
import type {Order} from '../board/order'
import {createChats} from '../chats/createChats'
import {clientReview} from '../forms/clientReview'
import {clientOf} from '../orderCard/client'
import {orderIdOf} from '../orderCard/orderKinds'
import {orderRecordOf} from '../orderCard/orderRecord'
import {setRefused} from '../orderRefuse/setRefused'

const callerOf = (account: Account): Caller => ({account, token: account.id, headers: {host: 'localhost'}})
const LOST = 'Клиент выбрал другого специалиста'

/** An order of the marketplace as several specialists meet it at once. */
function openOrder() {
  const world = createWorld(() => {})
  const order = world.use(createOrders).byId(orderIdOf('plain')) as Order
  const {claimOrder} = claims(world)
  const chatOf = (account: Account) => world.use(createChats).orderChat(account, order.id)

  return {
    world,
    order,
    async bid(account: Account, price: number) {
      // Every bid starts from a balance of exactly 1000, which lets the test below tell whether a
      // rejected bid has cost anything.
      world.use(createLedger).setBalance(account.id, 1000)
      const bid = {order_id: Number(order.id), nk_stoim: price, nk_edizm: 1, nk_comment: 'Здравствуйте!'}
      await claimOrder?.(bid, callerOf(account))
    },
    press(account: Account, name: string) {
      const chat = chatOf(account)
      const action = chat?.actions.find(one => one.name === name)
      // Throws when the chat or the button is missing, so a test can also use press to prove that
      // an action is not on offer.
      if (!chat || !action?.run) throw new Error(`${account.name} is not offered "${name}"`)
      action.run(chat)
    },
    seenBy(account: Account) {
      const card = orderRecordOf(world, order, callerOf(account)).full_view
      return {
        isOnBoard: findOrders(world, account.id, {filter: {}}).includes(order),
        status: card?.status?.s4status,
        canAnswer: Boolean(card?.form),
        canWrite: chatOf(account)?.writable,
      }
    },
  }
}

/** Nobody of them has named services, so each is offered every order. */
const {polina: winner, deleted: rival, registering: third} = SAMPLE_ACCOUNTS

test('an order that one specialist has got is closed to all others until it is free again', async () => {
  const {world, order, bid, press, seenBy} = openOrder()
  // Copied as a number before the bids, since the same order object is changed by them.
  const {answers} = order
  expect(seenBy(third)).toMatchObject({isOnBoard: true, canAnswer: true})
  await bid(winner, 1700)
  await bid(rival, 1600)
  expect(order.answers).toBe(answers + 2)

  press(winner, 'Мы договорились')
  expect(seenBy(winner)).toMatchObject({status: 'В работе', canWrite: true})
  expect(seenBy(rival)).toEqual({isOnBoard: false, status: LOST, canAnswer: false, canWrite: false})
  // The third specialist has never bid and has no chat, so canWrite is undefined here and false
  // for the rival.
  expect(seenBy(third)).toEqual({isOnBoard: false, status: LOST, canAnswer: false, canWrite: undefined})
  // The rival's chat is still there, but a lost order offers no actions, so press finds no such
  // button.
  expect(() => press(rival, 'Мы договорились')).toThrow()
  await expect(bid(third, 1500)).rejects.toMatchObject({item: {id: 100500}})
  // The rejected bid had set the balance to 1000 beforehand, so the same sum now means that
  // nothing was charged.
  expect(world.use(createLedger).balance(third.id)).toBe(1000)

  // The winner's refusal frees the order. The rival's own bid still counts, so the chat opens
  // again and agreeing becomes possible.
  setRefused(world, winner, order.id, true)
  expect(seenBy(rival)).toMatchObject({status: 'Вы откликнулись', canWrite: true})
  press(rival, 'Мы договорились')
  expect(seenBy(winner)).toMatchObject({isOnBoard: false, status: 'Вы отказались от заказа'})
  expect(seenBy(third)).toMatchObject({isOnBoard: false})
})

test('a client is one person to everybody, with the reviews of all specialists', async () => {
  const {world, order, bid, press} = openOrder()
  await bid(winner, 1700)
  press(winner, 'Мы договорились')
  const clientAsSeenBy = (account: Account) => clientOf(world, order, callerOf(account))
  // The client may have bad reviews from earlier, so the test looks for one more and not for
  // exactly one.
  const before = clientAsSeenBy(rival).reviews?.count?.negative ?? 0

  // This button is offered only once the deal is in work, so the agreement above has to come
  // first.
  press(winner, 'Заказ выполнен')
  // Set on the shared client object, to show that another specialist's card reads the same person.
  order.client.isOnline = true
  clientReview(world).onSubmitted?.({
    account: winner,
    refId: order.id,
    values: {mark: 'bad', unpaid: true, comment: 'Денег так и нет.'},
    type: 'client_review',
    site: '',
    nodes: [],
  })
  const {onlineStatus, reviews} = clientAsSeenBy(rival)
  expect(onlineStatus?.status).toBe('ONLINE')
  expect(reviews?.count?.negative).toBe(before + 1)
  // The newest review stands first. Its text is shown as one more mark, in quotation marks, after
  // the tags.
  expect(reviews?.list?.[0]).toMatchObject({
    positive: false,
    tags: ['Не заплатил', '«Денег так и нет.»'],
    name: 'Полина',
  })
  // Buttons depend on each viewer's own history with the order, so they are blanked on both sides
  // before comparing.
  expect({...clientAsSeenBy(winner), buttons: []}).toEqual({...clientAsSeenBy(rival), buttons: []})
  const card = orderRecordOf(world, order, callerOf(winner)).full_view
  // The pattern uses \s because Russian number formatting parts thousands with a no-break space,
  // which a plain space wouldn't match.
  expect(card?.tags?.[0]?.text).toMatch(/^1\s700 ₽$/)
})
