import type {QueryKeSearchCrossSellItemsArgs} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {createOrderHistory, isOnOffer} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {toSnippet} from '../board/snippet'
import {viewerOf} from '../board/viewer'

const SIMILAR_ORDERS = 3

export const domain: CreateDomain = world => ({
  query: {
    keSearchCrossSellItems({orderId}: QueryKeSearchCrossSellItemsArgs, caller) {
      const orders = world.use(createOrders)
      const history = world.use(createOrderHistory).of(caller.account.id)
      const opened = orders.byId(orderId)
      const similar = orders
        .all()
        .filter(
          ({id, specialty}) => specialty === opened?.specialty && id !== orderId && isOnOffer(history, id),
        )
        .slice(0, SIMILAR_ORDERS)
        .map(order => toSnippet(order, viewerOf(world, caller)))

      return {
        items: [
          ...similar.map(snippet => ({
            ...snippet,
            analyticsData: {...snippet.analyticsData, conceptBoard: 'similar'},
          })),
          {
            __typename: 'KeSearchDivider',
            id: 'cross-sell-end',
            type: 'DIVIDER',
            title: 'Это все похожие заказы',
          },
        ],
      }
    },
  },
})
