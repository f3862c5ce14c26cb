/*
 * Draws the chats screen: filter tabs on top, then a skeleton, an empty state or the list of
 * cards, chosen by the messenger data in the store. That data goes through `useRows`, which turns
 * it into card objects and puts a banner first if there is one, and `Rows` hands the result to
 * FlashList. Reaching the end of the list dispatches the loading of the next page. The identity of
 * rows matters along this path: unchanged data keeps the same array, so neither the memoised cards
 * nor the effect in `Rows` reacts to it.
 */
import {FlashList, type FlashListRef} from '@shopify/flash-list'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation, TAB_BAR_HEIGHT} from '@vandro/rke-navigation'
import {useCallback, useEffect, useMemo, useRef} from 'react'
import {View} from 'react-native'
import {
  emptyMessengersData,
  getOrderMessengersData,
  getSelectedFilter,
  lookWithoutSocket,
  type MessengersData,
} from '~/entities/messenger'
import {useAskingWithoutSocket} from '~/libs/chat-widget'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator, GlobalStyles, LoadingMoreForListing} from '~/shared/ui/uikit-rke'
import {BidCounterBannerWrapper} from '../bidCounter/BidCounterBanner'
import {MessengersListBanner} from './banners/MessengersListBanner'
import {type MessengerBanner, useListBanner} from './banners/useListBanner'
import {createCardItems, type MessengerCardItem} from './card/cardItems'
import {MessengerCard} from './card/MessengerCard'
import {loadNextPage, navigateToMessengerOrOrder} from './listActions'
import {MessengersEmptyState} from './MessengersEmptyState'
import {MessengersListSkeleton} from './MessengersListSkeleton'
import {TabsList} from './TabsList'
import {isBannerRow, keyOfRow, type Row, useSeenReports} from './useSeenReports'

/**
 * One shared object stands in while the store has no data, so the memo in `useRows` meets the same
 * list and maps at the next render and doesn't run again.
 */
const NOTHING_YET = emptyMessengersData()

const findOrder = () => rkeNavigation.goTo(NAVIGATION.OrdersList, {})

export function MessengersList() {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const data = useAppSelector(getOrderMessengersData) ?? NOTHING_YET
  const filter = useAppSelector(getSelectedFilter)
  const rows = useRows(data, useListBanner(filter?.id))
  const reportRowsInView = useSeenReports(filter, data.messengersMap)
  useAskingWithoutSocket(true, () => dispatch(lookWithoutSocket()))

  // An empty state from the store rules out the skeleton, the counter banner and the list, even
  // during a load. Once there are chats, a reload keeps them on screen under a transparent
  // spinner, as the skeleton needs a list of length 0.
  const {isMessengersLoading, messengersEmptyState: empty} = data
  // The filters come first of all.
  const isFirstLoad = (isMessengersLoading || !filter) && !empty && data.messengersList.length === 0

  return (
    <View style={styles.screen}>
      <TabsList disabled={isMessengersLoading} />
      {!empty && <BidCounterBannerWrapper />}
      {isFirstLoad ? (
        <MessengersListSkeleton />
      ) : (
        <View style={GlobalStyles.flex1}>
          {isMessengersLoading && <CustomActivityIndicator transparent />}
          {empty ? (
            <MessengersEmptyState
              title={empty.title}
              description={empty.description ?? ''}
              onPress={findOrder}
            />
          ) : (
            <>
              <Rows rows={rows} onViewableItemsChanged={reportRowsInView} />
              <LoadingMoreForListing
                isLoading={data.isLoadingMoreMessengers}
                contentOffset={TAB_BAR_HEIGHT}
              />
            </>
          )}
        </View>
      )}
    </View>
  )
}

function useRows(
  {messengersList, messengersMap, messengersCountsMap}: MessengersData,
  banner?: MessengerBanner,
) {
  // The cards of the last run go back into `createCardItems`, which compares them with the new
  // data and reuses the objects that would look the same.
  const latest = useRef<MessengerCardItem[]>([])
  const cards = useMemo(() => {
    latest.current = createCardItems({messengersList, messengersMap, messengersCountsMap}, latest.current)
    return latest.current
  }, [messengersList, messengersMap, messengersCountsMap])
  // Without a banner the cards' own array is passed on, not a copy, so an array that
  // `createCardItems` has reused reaches the list as the same reference.
  return useMemo((): Row[] => (banner ? [banner, ...cards] : cards), [banner, cards])
}

/**
 * A row counts as seen once it has been wholly in view for 500 ms.
 */
const SEEN = {viewAreaCoveragePercentThreshold: 100, minimumViewTime: 500}
/** Else a chat that moves to the top would stay above the screen's edge. */
const KEEP_OFFSET = {disabled: true}

/**
 * FlashList recycles views among rows of one type, so a banner's view isn't reused for a card.
 */
const typeOfRow = (row: Row) => (isBannerRow(row) ? 'banner' : 'card')

interface RowsProps {
  rows: Row[]
  onViewableItemsChanged: ReturnType<typeof useSeenReports>
}

function Rows({rows, onViewableItemsChanged}: RowsProps) {
  const dispatch = useAppDispatch()
  const {spaces} = useTheme()
  const list = useRef<FlashListRef<Row>>(null)

  // Must keep its identity between renders: it goes to the memoised cards through `renderRow`, and
  // a new function would draw them again.
  const open = useCallback((orderId: number) => dispatch(navigateToMessengerOrOrder(orderId)), [dispatch])
  const renderRow = useCallback(
    ({item}: {item: Row}) =>
      isBannerRow(item) ? (
        <MessengersListBanner banner={item} />
      ) : (
        <MessengerCard item={item} onPressItem={open} />
      ),
    [open],
  )

  useEffect(() => {
    if (rows.length === 0) return
    // The list remembers which places are in view, not which rows. A frame later it has laid the new ones out.
    const frame = requestAnimationFrame(() => list.current?.recomputeViewableItems())
    // Drops the pending frame when the rows change again or the list goes away before it comes.
    return () => cancelAnimationFrame(frame)
  }, [rows])

  return (
    <FlashList
      ref={list}
      testID="messengers_list"
      data={rows}
      renderItem={renderRow}
      keyExtractor={keyOfRow}
      getItemType={typeOfRow}
      maintainVisibleContentPosition={KEEP_OFFSET}
      viewabilityConfig={SEEN}
      onViewableItemsChanged={onViewableItemsChanged}
      onEndReached={() => dispatch(loadNextPage())}
      onEndReachedThreshold={0.1}
      contentContainerStyle={{paddingTop: spaces[1]}}
      ListFooterComponent={BottomFrame}
      scrollIndicatorInsets={{bottom: TAB_BAR_HEIGHT}}
    />
  )
}

const styleSheet = createStyleSheet(({theme}) => ({screen: {flex: 1, backgroundColor: theme.colors.g200}}))
