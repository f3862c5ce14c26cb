import type {CreateDomain} from '../../contract'
import {createOrders} from '../board/createOrders'
import {createOrderFields} from './createOrderFields'

export const domain: CreateDomain = world => ({
  query: {
    orders: ({id: ids}: {id: string[]}, caller) =>
      ids
        .flatMap(id => world.use(createOrders).byId(id) ?? [])
        .map(order => world.use(createOrderFields).answer(order, caller)),
  },
})
