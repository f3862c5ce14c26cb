import type {
  MutationCancelOrderRefuseArgs,
  MutationOrderRefuseArgs,
  OrderRefuseResult,
  QueryOrderSuitabilitySurveyByOrderIdArgs,
} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {createOrderHistory} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {announceOrder} from '../messenger/listEvents'
import {noteRefusal} from '../messenger/orderChats'
import {REFUSE_REASONS, suitabilitySurvey} from './surveys'

const UNKNOWN_ORDER: OrderRefuseResult = {success: false, message: 'Заказ не найден'}

export const domain: CreateDomain = world => {
  const orders = world.use(createOrders)
  const histories = world.use(createOrderHistory)

  return {
    mutation: {
      orderRefuse({orderId}: MutationOrderRefuseArgs, {account}): OrderRefuseResult {
        if (!orders.byId(orderId)) return UNKNOWN_ORDER
        histories.of(account.id).refused.add(orderId)
        noteRefusal(world, account, orderId, true)
        announceOrder(world, account, orderId)
        return {success: true, successMessage: 'Заказ скрыт'}
      },

      cancelOrderRefuse({orderId, prepId}: MutationCancelOrderRefuseArgs, {account}): OrderRefuseResult {
        if (!orders.byId(orderId)) return UNKNOWN_ORDER
        if (prepId !== account.id) return {success: false, message: 'Это отказ другого специалиста'}
        histories.of(account.id).refused.delete(orderId)
        noteRefusal(world, account, orderId, false)
        announceOrder(world, account, orderId)
        return {success: true, successMessage: 'Заказ снова на доске'}
      },
    },

    query: {
      orderSuitabilitySurveyByOrderId: ({orderId}: QueryOrderSuitabilitySurveyByOrderIdArgs) =>
        orders.byId(orderId) ? suitabilitySurvey : null,
      orderRefuseSurveyByOrderId: () => ({choices: REFUSE_REASONS}),
    },
  }
}
