import type {CreateDomain} from '../../contract'
import {createOrders} from '../board/createOrders'
import {createOrderFields} from './createOrderFields'

export const domain: CreateDomain = world => ({
  query: {
    orders: ({id: ids}: {id: string[]}, caller) =>
      ids.flatMap(id => {
        const fields = world.use(createOrderFields)
        const order = world.use(createOrders).byId(id)
        return (order ? fields.answer(order, caller) : fields.answerPast(id, caller)) ?? []
      }),
  },
})
