import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import {showDeal} from '../messenger/orderChats'

/** A specialist refuses an order, or takes the refusal back. The board, the card and the chats follow. */
export function setRefused(world: World, account: Account, orderId: string, isRefused: boolean) {
  const {refused} = world.use(createOrderHistory).of(account.id)
  if (isRefused) refused.add(orderId)
  else refused.delete(orderId)
  showDeal(world, account, orderId, isRefused ? 'Вы отказались от заказа.' : 'Вы вернулись к заказу.')
}
