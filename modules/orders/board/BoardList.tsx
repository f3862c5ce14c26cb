import {FlashList} from '@shopify/flash-list'
import type {BoardOrder} from './boardOrders'
import {OrderCard} from './OrderCard'

interface BoardListProps {
  orders: BoardOrder[]
  onEndReached: () => void
}

export function BoardList({orders, onEndReached}: BoardListProps) {
  return (
    <FlashList
      testID="orders_board"
      data={orders}
      keyExtractor={order => order.id}
      renderItem={({item}) => <OrderCard order={item} />}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
    />
  )
}
