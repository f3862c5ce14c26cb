/*
 * Draws the orders as a scrolling list of cards, with the state of the awaited page as its footer.
 */
import {FlashList, type ListRenderItem} from '@shopify/flash-list'
import type {BoardOrder} from './boardOrders'
import {OrderCard} from './OrderCard'
import {PageStatus} from './PageStatus'
import type {AwaitedPage} from './useBoard'

interface BoardListProps {
  orders: BoardOrder[]
  /** Absent at the end of the board. */
  nextPage?: AwaitedPage
  /**
   * Called when less than half a screenful is left below.
   */
  onEndReached: () => void
}

/**
 * These two stand outside the component to stay the same functions from drawing to drawing.
 */
const keyOf = (order: BoardOrder) => order.id
const renderOrder: ListRenderItem<BoardOrder> = ({item}) => <OrderCard order={item} />

export function BoardList({orders, nextPage, onEndReached}: BoardListProps) {
  return (
    <FlashList
      testID="orders_board"
      data={orders}
      keyExtractor={keyOf}
      renderItem={renderOrder}
      ListFooterComponent={nextPage && <PageStatus page={nextPage} />}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
    />
  )
}
