import {useAtomValue} from 'jotai'
import {selectAtom} from 'jotai/utils'
import {memo, useMemo} from 'react'
import {createSnippetByIdAtom, type KeSearchSnippet} from '~/entities/ke-orders-entity'
import {isSameOnCard} from './body/SnippetBody'
import {OrderSnippet, type OrderSnippetProps} from './OrderSnippet'

interface Props extends Omit<OrderSnippetProps, 'item'> {
  orderId: string
}

const asItIs = (item?: KeSearchSnippet) => item

/** Reads only its own record: a change to one order draws one row again. */
export const OrderSnippetConnected = memo(function OrderSnippetConnected({orderId, ...props}: Props) {
  const itemAtom = useMemo(() => selectAtom(createSnippetByIdAtom(orderId), asItIs, isSameOnCard), [orderId])
  const item = useAtomValue(itemAtom)
  return item ? <OrderSnippet {...props} item={item} /> : null
})
