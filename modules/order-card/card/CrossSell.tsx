import {usePersistCallback} from '@vandro/hooks'
import {useAtomValue} from 'jotai'
import {useRef} from 'react'
import {FlatList, type ViewToken} from 'react-native'
import {
  BoardType,
  createSnippetByIdAtom,
  hiddenRefusedIdsAtom,
  type KeSearchSnippet,
  PageSource,
} from '~/entities/ke-orders-entity'
import {OrderAnalytics} from '~/entities/order'
import {SnippetBody} from '~/modules/orders'
import {ViewportEntry} from '~/platform/viewportTracker'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'

const VIEWABILITY = {itemVisiblePercentThreshold: 50, waitForInteraction: true}

interface Props {
  orders: KeSearchSnippet[]
  navigateToOrder(orderId: string, position: number): void
  /** `orderId` is that of the card. */
  analyticsData: {orderId: string; from_page: PageSource}
}

/** A sideways strip of other orders. A bid moves it to another place on the card, and its rows are reported again. */
export function CrossSell(props: Props) {
  const refusedIds = useAtomValue(hiddenRefusedIdsAtom)
  const orders = props.orders.filter(({id}) => !refusedIds.has(id))
  return orders.length > 0 ? <Strip {...props} orders={orders} /> : null
}

function Strip({orders, navigateToOrder, analyticsData: {orderId, from_page}}: Props) {
  const styles = useStyleSheet(CrossSellStyles)
  const list = useRef<FlatList<KeSearchSnippet>>(null)
  /** Null until the strip has come into sight. */
  const seenIds = useRef<Set<string>>(null)

  const eventParams = (order: KeSearchSnippet, board_order_index: number) => ({
    order_id: order.id,
    from_page,
    board_type: BoardType.CROSS_SELL,
    cross_sell_order_id: orderId,
    board_order_index,
    ...order.analyticsData,
  })

  function startWatching() {
    if (seenIds.current) return
    seenIds.current = new Set()
    list.current?.recordInteraction()
  }

  const reportSeen = usePersistCallback(({changed}: {changed: ViewToken<KeSearchSnippet>[]}) => {
    const seen = seenIds.current
    for (const {item, index} of changed) {
      if (!seen || seen.has(item.id)) continue
      seen.add(item.id)
      OrderAnalytics.OrderCrossSellView(eventParams(item, (index ?? 0) + 1))
    }
  })

  // The reports count a click's place from 0 and a view's from 1.
  function open(order: KeSearchSnippet, position: number) {
    OrderAnalytics.OrderCrossSellClick(eventParams(order, position))
    navigateToOrder(order.id, position)
  }

  return (
    <ViewportEntry testID="cross_sell" style={styles.block} onEnter={startWatching}>
      <Typography font="HeadingS" style={styles.title}>
        {from_page === PageSource.ORDER_AFTER_BID ? 'Заказы рядом' : 'Похожие заказы'}
      </Typography>
      <FlatList
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.rows}
        data={orders}
        renderItem={({item, index}) => <Row order={item} onPress={() => open(item, index)} />}
        viewabilityConfig={VIEWABILITY}
        onViewableItemsChanged={reportSeen}
      />
    </ViewportEntry>
  )
}

/** The board's record of the same order knows more, such as that it has been opened, until the client renews the order. */
function Row({order, onPress}: {order: KeSearchSnippet; onPress(): void}) {
  const onBoard = useAtomValue(createSnippetByIdAtom(order.id))
  const item = onBoard?.lastUpdateDate === order.lastUpdateDate ? onBoard : order
  return <SnippetBody isCrossSellMode item={item} onPress={onPress} />
}

const CrossSellStyles = createStyleSheet(({theme: {spaces}}) => ({
  block: {gap: spaces[3], marginTop: spaces[5], marginBottom: spaces[2]},
  title: {marginHorizontal: spaces[6]},
  rows: {gap: spaces[2], paddingHorizontal: spaces[2]},
}))
