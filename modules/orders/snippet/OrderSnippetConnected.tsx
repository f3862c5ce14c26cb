import {useAtomValue} from 'jotai'
import {memo} from 'react'
import {createSnippetByIdAtom} from '~/entities/ke-orders-entity'
import {OrderSnippet, type OrderSnippetProps} from './OrderSnippet'

interface Props extends Omit<OrderSnippetProps, 'item'> {
  orderId: string
}

/** Reads only its own record: a change to one order draws one row again. */
export const OrderSnippetConnected = memo(function OrderSnippetConnected({orderId, ...props}: Props) {
  const item = useAtomValue(createSnippetByIdAtom(orderId))
  return item ? <OrderSnippet {...props} item={item} /> : null
})
