import {FlashList, type FlashListRef} from '@shopify/flash-list'
import {atom, useAtomValue} from 'jotai'
import {memo, type ReactElement, type RefObject} from 'react'
import {ScrollView, View} from 'react-native'
import Animated, {type ScrollHandlerProcessed} from 'react-native-reanimated'
import {
  type BoardListRow,
  boardItemsPositionListAtom,
  convertOrdersDataToFlatList,
  ordersBoardSecondaryItemsByIdAtom,
  sessionIdAtom,
} from '~/entities/ke-orders-entity'
import {GlidingRow} from '~/platform/layoutAnimation'
import {GlobalStyles} from '~/shared/ui/uikit-rke/styles/GlobalStyles'
import type {OnRefuse} from '../../snippet/refusal/RefusePayload'
import {ListSpinners} from './ListSpinners'
import {useBoardRefreshControl} from './useBoardRefreshControl'
import {END_THRESHOLD, isNearEnd, useLoadMore} from './useLoadMore'
import {useOrderListViewFactory} from './useOrderListViewFactory'
import {useViewedAnalytics} from './useViewedAnalytics'

/** In points. It has to be named: a list that is given none any more keeps the last one, here the 0. */
const DRAWS_AHEAD = 500

const AnimatedList = Animated.createAnimatedComponent(FlashList<BoardListRow>)

const rowsAtom = atom(get =>
  convertOrdersDataToFlatList({
    boardItemsPositionList: get(boardItemsPositionListAtom),
    secondaryItemsMap: get(ordersBoardSecondaryItemsByIdAtom),
  }),
)

interface Props {
  snippetsListRef: RefObject<FlashListRef<BoardListRow> | null>
  header: ReactElement
  /** The tab bar lies over the end of the list. The misspelt name is kept. */
  tabBarHeigth: number
  isFirstLoading: boolean
  /** Rows below the screen are drawn too, so that they are ready when scrolled to. */
  drawsAhead: boolean
  onScroll: ScrollHandlerProcessed
  onRefresh(): void
  onOrderRefuse: OnRefuse
}

/**
 * The rows of the board. Before the first page not even the header is drawn. On a page without rows it is, so that the
 * search can be changed and the list pulled; but mostly the server then sends an empty state as a row.
 */
export const SnippetsList = memo(function SnippetsList(props: Props) {
  const {snippetsListRef, tabBarHeigth} = props
  const rows = useAtomValue(rowsAtom)
  const isLoaded = useAtomValue(sessionIdAtom) !== ''
  const rowViews = useOrderListViewFactory(props.onOrderRefuse)
  const viewability = useViewedAnalytics(snippetsListRef)
  const loadMore = useLoadMore()
  const refreshControl = useBoardRefreshControl(props.onRefresh)

  // The list tells of its end only once. If the page was lost then, the next touch there asks for it again: at its end
  // or, as a phone's list tells of no end while it scrolls, at the beginning of a drag.
  function askAgainAtEnd() {
    const list = snippetsListRef.current
    if (list && isNearEnd(list)) loadMore()
  }

  if (rows.length === 0 && !isLoaded) return null
  return (
    <View style={GlobalStyles.flex1} onTouchEnd={askAgainAtEnd}>
      <AnimatedList
        {...rowViews}
        {...viewability}
        ref={snippetsListRef}
        testID="orders_board_view"
        data={rows}
        CellRendererComponent={GlidingRow}
        drawDistance={props.drawsAhead ? DRAWS_AHEAD : 0}
        ListHeaderComponent={props.header}
        refreshControl={refreshControl}
        // The list animates whatever it scrolls in, and its default is animated already.
        renderScrollComponent={ScrollView}
        onScroll={props.onScroll}
        onScrollBeginDrag={askAgainAtEnd}
        scrollEventThrottle={16}
        onEndReached={loadMore}
        onEndReachedThreshold={END_THRESHOLD}
        contentContainerStyle={{paddingBottom: tabBarHeigth}}
        scrollIndicatorInsets={{bottom: tabBarHeigth}}
        keyboardShouldPersistTaps="always"
        nestedScrollEnabled
        scrollToOverflowEnabled
      />
      <ListSpinners isFirstLoading={props.isFirstLoading} tabBarHeigth={tabBarHeigth} />
    </View>
  )
})
