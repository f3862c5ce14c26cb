import {useAtomValue} from 'jotai'
import {type Ref, useImperativeHandle, useRef} from 'react'
import {type FlatList, type FlatListProps, type ListRenderItemInfo, View} from 'react-native'
import {type BoardItemPosition, BoardType, ordersMapPositionListAtom} from '~/entities/ke-orders-entity'
import {useWindowInsets} from '~/shared/ui/uikit'
import {BottomSheetDeprecatedFlatList} from '~/shared/ui/uikit-rke/sheets/snapping/scrollables'
import {OrdersBoardEmptyStateConnected} from '../board/emptyState/OrdersBoardEmptyStateConnected'
import type {OnRefuse} from '../snippet/refusal/RefusePayload'
import type {SnippetPressParams} from '../snippet/SnippetPressParams'
import {MapSnippet} from './MapSnippet'
import {useOnMapBoardItemViewed} from './useOnMapBoardItemViewed'

type List = FlatList<BoardItemPosition>

interface Props {
  /** The sheet is higher than its collapsed height. */
  isSheetOpened: boolean
  isSheetFullyOpened: boolean
  /** How far below the top of the screen the fully open sheet begins. */
  bottomSheetTopOffset: number
  paginationLoading: boolean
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
  const bottomSpace = (isSheetFullyOpened ? bottomSheetTopOffset : 0) + (bottom ? bottom + 12 : 20)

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
    <BottomSheetDeprecatedFlatList
      {...viewReports}
      forwardRef={list}
      testID="orders_list_on_map_view"
      data={positions}
      renderItem={renderRow}
      initialNumToRender={5}
      showsVerticalScrollIndicator={false}
      // Not a padding: a browser reports no new content size when only that changes.
      ListFooterComponent={<View style={{height: bottomSpace}} />}
      onEndReached={props.onEndReached}
      onEndReachedThreshold={0.5}
      onContentSizeChange={(_width, height) => props.setContentHeight?.(height)}
      onScroll={props.onListScroll}
    />
  )
}
