import type {Caller} from '../../contract'
import type {Order} from '../board/order'

type FieldsOf = (order: Order, caller: Caller) => object

/** The gateway's `Order`. Other domains hang their own fields on it. */
export function createOrderFields() {
  const shares: FieldsOf[] = []
  return {
    /** A field that is a function is called only when it is asked for, with its arguments. */
    addOrderFields: (fieldsOf: FieldsOf) => void shares.push(fieldsOf),
    answer: (order: Order, caller: Caller): object =>
      Object.assign({_id: order.id}, ...shares.map(fieldsOf => fieldsOf(order, caller))),
  }
}
