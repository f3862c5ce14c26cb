import type {Caller} from '../../contract'
import type {Order} from '../board/order'

type FieldsOf = (order: Order, caller: Caller) => object

/** The gateway's `Order`. Other domains hang their own fields on it. */
export function createOrderFields() {
  const shares: FieldsOf[] = []
  const pastOrders = new Map<string, (caller: Caller) => object>()
  return {
    /** A field that is a function is called only when it is asked for, with its arguments. */
    addOrderFields: (fieldsOf: FieldsOf) => void shares.push(fieldsOf),
    answer: (order: Order, caller: Caller): object =>
      Object.assign({_id: order.id}, ...shares.map(fieldsOf => fieldsOf(order, caller))),

    /** Orders that left the board long ago have only the fields that are given here. */
    addPastOrders(byId: Record<string, (caller: Caller) => object>) {
      for (const [id, fieldsOf] of Object.entries(byId)) pastOrders.set(id, fieldsOf)
    },
    answerPast(id: string, caller: Caller) {
      const fieldsOf = pastOrders.get(id)
      return fieldsOf && {_id: id, ...fieldsOf(caller)}
    },
  }
}
