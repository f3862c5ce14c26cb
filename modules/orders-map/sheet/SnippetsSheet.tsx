/*
 * Lays out the bottom sheet of the map: a measured header with quick filters, then the order list
 * or, during a load, dots. The heights of header and list are fed back through callbacks and
 * decide the open snap point. The list's scroll offset drives the divider under the header. The
 * parent owns the index and the loading flags, while refusals and their snackbar run through
 * useMapRefusal.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {IS_ANDROID} from '@vandro/utils-rn'
import clamp from 'lodash/clamp'
import {useEffect, useState} from 'react'
import {Animated, View} from 'react-native'
import {BoardType} from '~/entities/ke-orders-entity'
import {openOrder, SnippetRefuseSnackbar, SnippetsListMap} from '~/modules/orders'
import {QuickFiltersRow, useHasSearchControls} from '~/modules/orders-search'
import {ZelkoStandardTimeSlotsModal} from '~/modules/zelko-standard'
import {createStyleSheet, getLayoutHeight, useStyleSheet, useWindowInsets} from '~/shared/ui/uikit'
import {AnimatedDots, BottomSheetDeprecated, CONSTRAINTS, GlobalStyles} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {BOTTOM_SHEET_COLLAPSED_HEIGHT, BOTTOM_SHEET_TOP_OFFSET, FLOATING_BUTTONS_HEIGHT} from '../sizes'
import {SheetIndex} from '../useHandleDataLoad'
import {useMapRefusal} from './useMapRefusal'

const MAX_HEIGHT = CONSTRAINTS.WINDOW_HEIGHT - BOTTOM_SHEET_TOP_OFFSET
/** Android's list gets more room at its end. */
const LIST_END_ROOM = IS_ANDROID ? 50 : 0
/**
 * At an offset of 10 the divider's opacity is 0.25. The clamp holds it at 1 beyond 40 and at 0
 * when the list is pulled below its start.
 */
const DIVIDER_FADE = {inputRange: [0, 40], outputRange: [0, 1], extrapolate: 'clamp' as const}

const openFilterScreen = () => rkeNavigation.goTo(NAVIGATION.OrdersFilter, {fromMap: true})

interface Props {
  /**
   * A place in snapPoints, whose order must match SheetIndex: 0 collapsed, 1 open.
   */
  index: number
  /**
   * Swaps the list for dots and disables the sheet, whereas isLoadingMore leaves the list in
   * place.
   */
  isLoading: boolean
  isLoadingMore: boolean
  onIndexChange(index: number): void
  /** Told how much of the screen the open sheet covers, once it rests. */
  onOpened(height: number): void
  onSnippetsListEndReached(): void
}

/** The orders of the map under its search and filters. It opens as far as they need. */
export function SnippetsSheet({
  index,
  isLoading,
  isLoadingMore,
  onIndexChange,
  onOpened,
  onSnippetsListEndReached,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {bottom} = useWindowInsets()
  const hasSearchControls = useHasSearchControls(true)
  const {snackbar, handleRefuseOrder} = useMapRefusal(isLoading)
  const [headerHeight, setHeaderHeight] = useState(0)
  // Starts at the maximum, so the sheet opens to its full height until the list reports what it
  // needs.
  const [listHeight, setListHeight] = useState(MAX_HEIGHT)
  // State holds one Animated.Value for as long as the sheet is mounted; writing to it on scroll
  // causes no render.
  const [scrollOffset] = useState(() => new Animated.Value(0))

  // A load unmounts the list. The old offset has to be cleared, or the divider would stay visible
  // over a new list that nobody has scrolled.
  useEffect(() => {
    if (isLoading) scrollOffset.setValue(0)
  }, [isLoading, scrollOffset])

  const collapsedHeight = BOTTOM_SHEET_COLLAPSED_HEIGHT + bottom
  // With a window 800 high and no bottom inset, the collapsed height is 200 and the least open
  // height 264. A header of 60 and a list of 100 make 160, so the sheet opens to 264 and still
  // covers the floating buttons. clamp returns the bound itself, so the comparison with MAX_HEIGHT
  // below holds for a long list.
  const openHeight = clamp(headerHeight + listHeight, collapsedHeight + FLOATING_BUTTONS_HEIGHT, MAX_HEIGHT)

  return (
    <>
      <BottomSheetDeprecated
        index={index}
        snapPoints={[collapsedHeight, openHeight]}
        disabled={isLoading}
        disableStickToNearestSnap
        style={styles.sheet}
        onIndexChange={onIndexChange}
        onSnapAnimationEnd={at => at === SheetIndex.OPEN && onOpened(openHeight)}
      >
        <View onLayout={event => setHeaderHeight(getLayoutHeight(event))}>
          <View style={styles.dash} />
          {hasSearchControls && (
            <QuickFiltersRow
              boardType={BoardType.MAP}
              style={styles.filters}
              onFilterButtonPress={openFilterScreen}
            />
          )}
          <Animated.View style={[styles.divider, {opacity: scrollOffset.interpolate(DIVIDER_FADE)}]} />
        </View>
        {isLoading ? (
          <AnimatedDots size="small" style={styles.dots} dotStyle={styles.dot} />
        ) : (
          <SnippetsListMap
            isSheetOpened={index === SheetIndex.OPEN}
            isSheetFullyOpened={openHeight === MAX_HEIGHT}
            bottomSheetTopOffset={BOTTOM_SHEET_TOP_OFFSET + bottom + LIST_END_ROOM}
            paginationLoading={isLoadingMore}
            setContentHeight={setListHeight}
            handleRefuseOrder={handleRefuseOrder}
            onEndReached={onSnippetsListEndReached}
            onListScroll={({nativeEvent}) => scrollOffset.setValue(nativeEvent.contentOffset.y)}
            onSnippetPress={openOrder}
          />
        )}
      </BottomSheetDeprecated>
      <SnippetRefuseSnackbar
        snackbarConfig={snackbar.snackbarConfig}
        setSnackbarConfig={snackbar.setSnackbarConfig}
        forwardSnackbarRef={snackbar.snackbarRef}
        additionalTabBarPadding={bottom}
      />
      <ZelkoStandardTimeSlotsModal />
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  sheet: {
    ...GlobalStyles.strongShadow,
    boxShadow: `0px -1px 4px ${COLORS.black012}`,
    elevation: 10,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.g200,
  },
  dash: {
    width: 40,
    height: 4,
    borderRadius: 2,
    marginVertical: spaces[2],
    alignSelf: 'center',
    backgroundColor: COLORS.black012,
  },
  filters: {paddingVertical: spaces[3]},
  divider: {height: 1, backgroundColor: COLORS.black008},
  dots: {alignSelf: 'center', marginTop: spaces[6]},
  dot: {backgroundColor: colors.g500},
}))
