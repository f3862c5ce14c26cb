import {useAtomValue} from 'jotai'
import {createEmptyStateByIdAtom} from '~/entities/ke-orders-entity'
import {OrdersBoardEmptyState, type OrdersBoardEmptyStateProps} from './OrdersBoardEmptyState'

interface Props extends Omit<OrdersBoardEmptyStateProps, 'data'> {
  /** Of an item in the map's list. */
  id: string
}

export function OrdersBoardEmptyStateConnected({id, ...props}: Props) {
  const item = useAtomValue(createEmptyStateByIdAtom(id))
  return item?.view ? <OrdersBoardEmptyState {...props} data={item.view} /> : null
}
