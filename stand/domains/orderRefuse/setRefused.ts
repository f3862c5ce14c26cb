import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import {changeDeal} from '../messenger/orderChats'

/** A specialist refuses an order, or takes the refusal back. The board, the card and the chats follow. */
export function setRefused(world: World, account: Account, orderId: string, isRefused: boolean) {
  const {refused} = world.use(createOrderHistory).of(account.id)
  const news = isRefused ? 'Вы отказались от заказа.' : 'Вы вернулись к заказу.'
  changeDeal(
    world,
    account,
    orderId,
    () => (isRefused ? refused.add(orderId) : refused.delete(orderId)),
    news,
  )
}
