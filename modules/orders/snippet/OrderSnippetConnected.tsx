import {shallowEqualObjects} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {selectAtom} from 'jotai/utils'
import {memo, useMemo} from 'react'
import {createSnippetByIdAtom, type KeSearchSnippet} from '~/entities/ke-orders-entity'
import {OrderSnippet, type OrderSnippetProps} from './OrderSnippet'

interface Props extends Omit<OrderSnippetProps, 'item'> {
  orderId: string
}

type Held = KeSearchSnippet | undefined

const asItIs = (item: Held) => item

/** That a row has come into view is only reported. Drawing each anew for that would make scrolling dearer. */
const isDrawnAlike = (before: Held, after: Held) =>
  before === after ||
  (!!before &&
    !!after &&
    shallowEqualObjects({...before, isSnippetViewed: true}, {...after, isSnippetViewed: true}))

/** Reads only its own record: a change to one order draws one row again. */
export const OrderSnippetConnected = memo(function OrderSnippetConnected({orderId, ...props}: Props) {
  const itemAtom = useMemo(() => selectAtom(createSnippetByIdAtom(orderId), asItIs, isDrawnAlike), [orderId])
  const item = useAtomValue(itemAtom)
  return item ? <OrderSnippet {...props} item={item} /> : null
})
