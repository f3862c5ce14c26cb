import type {ListRenderItem} from '@shopify/flash-list'
import {useAtomValue} from 'jotai'
import {useMemo} from 'react'
import {type BoardListRow, OrdersBoardListViewType, sessionIdAtom} from '~/entities/ke-orders-entity'
import {OrderSnippetConnected} from '../../snippet/OrderSnippetConnected'
import type {OnRefuse} from '../../snippet/refusal/RefusePayload'
import {openOrder} from './orderListHandlers'
import {SecondaryRow} from './SecondaryRow'

const getItemType = (row: BoardListRow) => row.type

/**
 * How the list tells its rows apart and draws them. It hands the view of an order that has scrolled away to the next
 * order. Other rows have a state of their own and report their mounting, so each is made anew for its item and session.
 */
export function useOrderListViewFactory(onOrderRefuse: OnRefuse) {
  const sessionId = useAtomValue(sessionIdAtom)

  return useMemo(() => {
    const keyExtractor = (row: BoardListRow) => row.key + sessionId
    const renderItem: ListRenderItem<BoardListRow> = ({item: row}) =>
      row.type === OrdersBoardListViewType.snippet ? (
        <OrderSnippetConnected
          {...row.details}
          itemIndex={row.itemIndex}
          onRefuse={onOrderRefuse}
          onPressItem={openOrder}
        />
      ) : (
        <SecondaryRow key={keyExtractor(row)} row={row} />
      )
    return {keyExtractor, getItemType, renderItem}
  }, [sessionId, onOrderRefuse])
}
