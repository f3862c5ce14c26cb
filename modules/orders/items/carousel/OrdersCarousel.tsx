/*
 * Shows the strip of suggested orders and reports which of them were seen. Cells are built from
 * the carousel's atom, and those the specialist has refused are taken out. Views are reported in
 * two ways that complement each other: an effect covers the first cell when the carousel comes
 * into view, and the list's own callback covers cells found by scrolling sideways. Both may name
 * the same cell, and `reportCellSeen` drops the repeat.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useAtomValue} from 'jotai'
import {memo, useEffect, useMemo} from 'react'
import {FlatList, View, type ViewToken} from 'react-native'
import {createCarouselByIdAtom, hiddenRefusedIdsAtom} from '~/entities/ke-orders-entity'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {ORDER_SNIPPET_HORIZONTAL_PADDING} from '../../snippet/body/layout'
import type {SnippetPressParams} from '../../snippet/SnippetPressParams'
import {CarouselSnippet} from './CarouselSnippet'
import {type CarouselCell, carouselCells, reportCellSeen} from './carouselAnalytics'

const CARDS_IN_SIGHT = 2
/**
 * A cell counts as seen when 90% of it has been visible for half a second. The object stays
 * outside the component because FlatList does not accept a changed config after mounting.
 */
const VIEWABILITY = {itemVisiblePercentThreshold: 90, minimumViewTime: 500}

interface Props {
  carouselId: string
  /** The carousel's place among the items of the board, from 1. */
  groupItemIndex: number
  onPressItem(params: SnippetPressParams): void
}

/** A sideways strip of orders that may suit the specialist. */
export const OrdersCarousel = memo(function OrdersCarousel({carouselId, groupItemIndex, onPressItem}: Props) {
  const styles = useStyleSheet(styleSheet)
  const carousel = useAtomValue(createCarouselByIdAtom(carouselId))
  const refusedIds = useAtomValue(hiddenRefusedIdsAtom)
  // Refused orders are taken out after the numbering, so the others keep their indexes: if the
  // second of three is refused, the remaining cells are still 1 and 3, with `ordersFound` 3.
  const cells = useMemo(
    () => carouselCells(carousel, groupItemIndex).filter(({order}) => !refusedIds.has(order.id)),
    [carousel, groupItemIndex, refusedIds],
  )
  const [firstCell] = cells
  const isInView = carousel?.inViewport

  // The strip counts its first cell as seen while the carousel itself is still below the screen.
  useEffect(() => {
    // Also runs when another cell becomes the first, for example after a refusal.
    if (isInView && firstCell) reportCellSeen(firstCell)
  }, [isInView, firstCell])

  // FlatList throws if this callback changes between renders, so its identity must stay the same
  // while it still reads the current `isInView`.
  const reportCells = usePersistCallback(({changed}: {changed: ViewToken<CarouselCell>[]}) => {
    if (isInView) for (const {item} of changed) reportCellSeen(item)
  })

  // Must stay below the hooks, which have to run on every render. With no cell left, the heading
  // goes too.
  if (!firstCell) return null
  return (
    <View style={styles.carousel}>
      <Typography font="HeadingS" style={styles.heading}>
        Могут вам подойти
      </Typography>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cells}
        data={cells}
        initialNumToRender={CARDS_IN_SIGHT}
        renderItem={({item}) => <CarouselSnippet cell={item} onPressItem={onPressItem} />}
        viewabilityConfig={VIEWABILITY}
        onViewableItemsChanged={reportCells}
      />
    </View>
  )
})

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  carousel: {gap: spaces[3], paddingTop: spaces[4], paddingBottom: spaces[6]},
  heading: {marginHorizontal: ORDER_SNIPPET_HORIZONTAL_PADDING},
  cells: {gap: spaces[2], paddingHorizontal: ORDER_SNIPPET_HORIZONTAL_PADDING},
}))
