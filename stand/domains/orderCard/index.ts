/*
 * Answers the app's requests about one order: its card, its client, its chats and the signals sent
 * while it is viewed or written about. The mobile methods look the order up first and hand it to
 * the functions that build the answer. What they share is kept in the world's stores, and the
 * complaint form is added there once, as the domain is created.
 */
import type {
  QueryChatChosenTmlBidAvailableArgs,
  QueryMessengerChatsArgs,
} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {viewerOf} from '../board/viewer'
import {createChats} from '../chats/createChats'
import {chatView} from '../chats/views'
import {clientOf} from './client'
import {addComplaintForm} from './complaintForm'
import {documentsRoute} from './documents'
import {orderRecordOf} from './orderRecord'

export const domain: CreateDomain = world => {
  addComplaintForm(world)

  // Throws before getOrder touches the viewer's opened orders, so an unknown number leaves no
  // trace there.
  function find(orderId: number) {
    const order = world.use(createOrders).byId(String(orderId))
    if (!order) throw new Refusal({id: 404, title: 'Заказ не найден'})
    return order
  }

  // An unknown order isn't refused here, as it is by find: the answer is published: false.
  const signal = ({input}: {input: {orderId: string}}) => ({
    published: Boolean(world.use(createOrders).byId(input.orderId)),
  })

  return {
    mobile: {
      getOrder({order_id}, caller) {
        const order = find(order_id)
        const {opened} = viewerOf(world, caller).history
        // To the end, where the latest one is.
        opened.delete(order.id)
        opened.add(order.id)
        return {order: orderRecordOf(world, order, caller)}
      },
      getKlientInfo: ({order_id}, caller) => clientOf(world, find(order_id), caller),
    },
    query: {
      messengerChats: ({relType, relValue}: QueryMessengerChatsArgs, {account}) =>
        world.use(createChats).messengerOf(account, relType, relValue)?.chats.map(chatView) ?? [],
      chatChosenTmlBidAvailable: ({orderId}: QueryChatChosenTmlBidAvailableArgs, {account}) =>
        stageOf(world.use(createOrderHistory).of(account.id), orderId) === 'awaited',
    },
    mutation: {viewingOrder: signal, isWritingTextToZayavka: signal},
    routes: [documentsRoute],
  }
}
