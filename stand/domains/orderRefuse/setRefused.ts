import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import {announceOrder} from '../messenger/listEvents'
import {noteRefusal} from '../messenger/orderChats'

/** A specialist refuses an order, or takes the refusal back. The board, the card and the chats follow. */
export function setRefused(world: World, account: Account, orderId: string, isRefused: boolean) {
  const {refused} = world.use(createOrderHistory).of(account.id)
  if (isRefused) refused.add(orderId)
  else refused.delete(orderId)
  noteRefusal(world, account, orderId, isRefused)
  announceOrder(world, account, orderId)
}
