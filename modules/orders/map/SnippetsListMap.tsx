import {useAtomValue} from 'jotai'
import {type Ref, useImperativeHandle, useRef} from 'react'
import {type FlatList, type FlatListProps, type ListRenderItemInfo, View} from 'react-native'
import {type BoardItemPosition, BoardType, ordersMapPositionListAtom} from '~/entities/ke-orders-entity'
import {GlidingRow} from '~/platform/layoutAnimation'
import {getLayoutHeight, useWindowInsets} from '~/shared/ui/uikit'
import {SheetFlatList} from '~/shared/ui/uikit-rke/sheets/listsInSheet'
import {GlobalStyles} from '~/shared/ui/uikit-rke/styles/GlobalStyles'
import {OrdersBoardEmptyStateConnected} from '../board/emptyState/OrdersBoardEmptyStateConnected'
import {END_THRESHOLD} from '../board/list/useLoadMore'
import type {OnRefuse} from '../snippet/refusal/RefusePayload'
import type {SnippetPressParams} from '../snippet/SnippetPressParams'
import {MapSnippet} from './MapSnippet'
import {useOnMapBoardItemViewed} from './useOnMapBoardItemViewed'

type List = FlatList<BoardItemPosition>

interface Props {
  /** The sheet is higher than its collapsed height. */
  isSheetOpened: boolean
  isSheetFullyOpened: boolean
  /** The fully open sheet begins so far below the top of the screen. Its list then has as much room at its end. */
  bottomSheetTopOffset: number
  paginationLoading: boolean
  /** @unreached */
  forwardFlatListRef?: Ref<List | null>
  onEndReached(): void
  onListScroll?: FlatListProps<BoardItemPosition>['onScroll']
  setContentHeight?(height: number): void
  handleRefuseOrder: OnRefuse
  onSnippetPress(params: SnippetPressParams): void
}

/** The orders of the map's area, cluster or pin, in the sheet under the map. */
export function SnippetsListMap(props: Props) {
  const {isSheetOpened, isSheetFullyOpened, bottomSheetTopOffset} = props
  const positions = useAtomValue(ordersMapPositionListAtom)
  const {bottom} = useWindowInsets()
  const list = useRef<List>(null)
  useImperativeHandle<List | null, List | null>(props.forwardFlatListRef, () => list.current, [])
  const viewReports = useOnMapBoardItemViewed(list, isSheetOpened)
  const sizes = useRef({offset: 0, visible: 0, content: 0})
  const spaceWhenFullyOpen = isSheetFullyOpened ? bottomSheetTopOffset : 0
  const bottomSpace = spaceWhenFullyOpen + (bottom ? bottom + 12 : 20)

  // As on the board: whoever stays at the end after a lost page gets it with the next touch.
  function askAgainAtEnd() {
    const {offset, visible, content} = sizes.current
    if (offset + visible * (1 + END_THRESHOLD) >= content) props.onEndReached()
  }

  function renderRow({item: {type, id}, index}: ListRenderItemInfo<BoardItemPosition>) {
    if (type === 'EMPTY_STATE') {
      return <OrdersBoardEmptyStateConnected id={id} hideImage boardType={BoardType.MAP} />
    }
    if (type !== 'SNIPPET') return null
    return (
      <MapSnippet
        orderId={id}
        snippetIndex={index}
        isSheetOpened={isSheetOpened}
        paginationLoading={props.paginationLoading}
        onRefuse={props.handleRefuseOrder}
        onPressItem={props.onSnippetPress}
      />
    )
  }

  return (
    <View style={GlobalStyles.flex1} onTouchEnd={askAgainAtEnd}>
      <SheetFlatList
        {...viewReports}
        forwardRef={list}
        testID="orders_list_on_map_view"
        data={positions}
        renderItem={renderRow}
        CellRendererComponent={GlidingRow}
        initialNumToRender={5}
        showsVerticalScrollIndicator={false}
        // Not a padding: a browser reports no new content size when only that changes.
        ListFooterComponent={<View style={{height: bottomSpace}} />}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={END_THRESHOLD}
        onContentSizeChange={(_width, height) => {
          sizes.current.content = height
          // Counted in, the space would keep a sheet fully open whose orders need less.
          props.setContentHeight?.(height - spaceWhenFullyOpen)
        }}
        onLayout={event => {
          sizes.current.visible = getLayoutHeight(event)
        }}
        onScrollBeginDrag={askAgainAtEnd}
        onScroll={event => {
          sizes.current.offset = event.nativeEvent.contentOffset.y
          props.onListScroll?.(event)
        }}
      />
    </View>
  )
}
