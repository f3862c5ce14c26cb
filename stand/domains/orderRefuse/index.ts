import type {
  MutationCancelOrderRefuseArgs,
  MutationOrderRefuseArgs,
  OrderRefuseResult,
  QueryOrderSuitabilitySurveyByOrderIdArgs,
} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {setRefused} from './setRefused'
import {REFUSE_REASONS, suitabilitySurvey} from './surveys'

const UNKNOWN_ORDER: OrderRefuseResult = {success: false, message: 'Заказ не найден'}

export const domain: CreateDomain = world => {
  const orders = world.use(createOrders)

  return {
    mutation: {
      orderRefuse({orderId}: MutationOrderRefuseArgs, {account}): OrderRefuseResult {
        if (!orders.byId(orderId)) return UNKNOWN_ORDER
        setRefused(world, account, orderId, true)
        return {success: true, successMessage: 'Заказ скрыт'}
      },

      cancelOrderRefuse({orderId, prepId}: MutationCancelOrderRefuseArgs, {account}): OrderRefuseResult {
        if (!orders.byId(orderId)) return UNKNOWN_ORDER
        if (prepId !== account.id) return {success: false, message: 'Это отказ другого специалиста'}
        setRefused(world, account, orderId, false)
        return {success: true, successMessage: 'Заказ снова на доске'}
      },
    },

    query: {
      orderSuitabilitySurveyByOrderId({orderId}: QueryOrderSuitabilitySurveyByOrderIdArgs, {account}) {
        const order = orders.byId(orderId)
        const history = world.use(createOrderHistory).of(account.id)
        const isDecided = history.refused.has(orderId) || stageOf(history, orderId)
        return order && !isDecided ? suitabilitySurvey : null
      },
      orderRefuseSurveyByOrderId: () => ({choices: REFUSE_REASONS}),
    },
  }
}
