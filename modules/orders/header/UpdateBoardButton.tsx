import {getDefaultStore} from 'jotai'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {BoardType, OrdersBoardAnalytics, sessionAnalyticsDataAtom} from '~/entities/ke-orders-entity'
import {Button, createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ArrowUp} from '~/shared/ui/uikit/icons'
import {ORDERS_BOARD_Z_INDEXES} from '~/shared/ui/uikit-rke/styles/boardLayers'
import {SLIDE} from './slide'

/** Of the slot that the button slides out of. */
const SLOT_HEIGHT = 54

interface Props {
  isVisible: boolean
  onPress(): void
  scrollOffset: SharedValue<number>
  /** At the top of the list the button stands so much lower, and it rises with the header. */
  headerHeightOffset: number
  /** So far below the status bar it rests afterwards; never behind it. */
  restingPlace: SharedValue<number>
}

/**
 * Tells of new orders and brings them in. It moves within a layer as large as the board: Android gives no touch to what
 * an animation has moved out of its parent.
 */
export function UpdateBoardButton({
  isVisible,
  onPress,
  scrollOffset,
  headerHeightOffset,
  restingPlace,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const place = isVisible ? 0 : -SLOT_HEIGHT
  const slide = useSharedValue(place)
  useEffect(() => slide.set(withTiming(place, SLIDE)), [slide, place])

  const sliding = useAnimatedStyle(() => ({transform: [{translateY: slide.value}]}))
  const belowHeader = useAnimatedStyle(() => {
    const toHeader = Math.max(headerHeightOffset - scrollOffset.value, 0)
    return {transform: [{translateY: Math.max(restingPlace.value + toHeader, 0)}]}
  })

  function press() {
    onPress()
    const session = getDefaultStore().get(sessionAnalyticsDataAtom)
    OrdersBoardAnalytics.OrdersBoardShowNewOrdersClicked({...session, board_type: BoardType.NEW})
  }

  return (
    <View aria-hidden={!isVisible} style={styles.layer}>
      <Animated.View pointerEvents="box-none" style={[styles.slot, belowHeader]}>
        <Animated.View style={sliding}>
          <Button
            testID="update_board_button"
            size="s"
            variant="primaryDark"
            fullWidth={false}
            leftIcon={<Icon24ArrowUp color={colors.g100} />}
            onPress={press}
          >
            К новым заказам
          </Button>
        </Animated.View>
      </Animated.View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  layer: {
    ...StyleSheet.absoluteFill,
    top: theme.insets.top,
    zIndex: ORDERS_BOARD_Z_INDEXES.ordersHeaderOverlayed,
    pointerEvents: 'box-none',
  },
  slot: {height: SLOT_HEIGHT, alignSelf: 'center', justifyContent: 'flex-end', overflow: 'hidden'},
}))
