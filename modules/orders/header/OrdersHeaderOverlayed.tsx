import {IS_IOS} from '@vandro/utils-rn'
import {memo} from 'react'
import {View} from 'react-native'
import Animated, {type SharedValue, useDerivedValue} from 'react-native-reanimated'
import {FilterScreenButton, QuickFulltext, useHasSearchControls} from '~/modules/orders-search'
import {createStyleSheet, useStyleSheet, useWindowInsets} from '~/shared/ui/uikit'
import {ORDERS_BOARD_Z_INDEXES} from '~/shared/ui/uikit-rke/styles/boardLayers'
import {openFilterScreen} from './openFilterScreen'
import {FULLTEXT_ROW_HEIGHT} from './sizes'
import {UpdateBoardButton} from './UpdateBoardButton'
import {useOverlaySlide} from './useOverlaySlide'

/** Without the search row, which the standard tariff lacks, the button would stand so much too high. */
const STANDARD_TARIFF_BUTTON_OFFSET = 64

interface Props {
  scrollOffset: SharedValue<number>
  /** The height of the header that scrolls with the list. */
  headerHeightOffset: number
  isUpdateBoardButtonVisible: boolean
  onUpdateBoardButtonPress(): void
}

/** Lies over the top of the list: brings the search back far down the list, and carries the button for new orders. */
export const OrdersHeaderOverlayed = memo(function OrdersHeaderOverlayed(props: Props) {
  const styles = useStyleSheet(styleSheet)
  const {top} = useWindowInsets()
  const hasSearchControls = useHasSearchControls()
  const slide = useOverlaySlide(props.scrollOffset, FULLTEXT_ROW_HEIGHT + top)

  const rowHeight = hasSearchControls ? FULLTEXT_ROW_HEIGHT : 0
  const {translateY} = slide
  const rowBottom = useDerivedValue(() => translateY.value + rowHeight)

  return (
    <>
      <Animated.View style={[styles.layer, styles.edge, slide.style]}>
        <View style={{paddingTop: top}}>
          {hasSearchControls && (
            <View style={styles.searchRow}>
              <QuickFulltext customTestID="filter_fulltext_button_overlayed" />
              <FilterScreenButton customTestID="filter_screen_button_overlayed" onPress={openFilterScreen} />
            </View>
          )}
        </View>
      </Animated.View>
      <UpdateBoardButton
        isVisible={props.isUpdateBoardButtonVisible}
        onPress={props.onUpdateBoardButtonPress}
        scrollOffset={props.scrollOffset}
        headerHeightOffset={
          props.headerHeightOffset + (hasSearchControls ? 0 : STANDARD_TARIFF_BUTTON_OFFSET)
        }
        restingPlace={rowBottom}
      />
      {/* Keeps the rows from showing under the status bar. */}
      <View style={[styles.layer, {height: top}]} />
    </>
  )
})

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  layer: {
    position: 'absolute',
    top: 0,
    width: '100%',
    zIndex: ORDERS_BOARD_Z_INDEXES.ordersHeaderOverlayed,
    backgroundColor: colors.g200,
  },
  edge: IS_IOS
    ? {borderBottomWidth: 1, shadowOpacity: 0.08, shadowRadius: 4, shadowOffset: {width: 0, height: 1}}
    : {},
  searchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[2],
    height: FULLTEXT_ROW_HEIGHT,
    paddingVertical: spaces[2],
    paddingHorizontal: spaces[4],
  },
}))
