import {getDefaultStore} from 'jotai'
import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {BoardType, OrdersBoardAnalytics, sessionAnalyticsDataAtom} from '~/entities/ke-orders-entity'
import {Button, useTheme} from '~/shared/ui/uikit'
import {Icon24ArrowUp} from '~/shared/ui/uikit/icons'
import {SLIDE} from './slide'

/** The button slides out of a slot so high. */
const SLOT_HEIGHT = 54

interface Props {
  isVisible: boolean
  onPress(): void
  scrollOffset: SharedValue<number>
  /** At the top of the list the button stands so much lower, and it rises with the header. */
  headerHeightOffset: number
  /** It stops rising so far below its place. */
  leastOffset: SharedValue<number>
}

/** Tells of new orders and brings them in. */
export function UpdateBoardButton({
  isVisible,
  onPress,
  scrollOffset,
  headerHeightOffset,
  leastOffset,
}: Props) {
  const {colors} = useTheme()
  const place = isVisible ? 0 : -SLOT_HEIGHT
  const slide = useSharedValue(place)
  useEffect(() => slide.set(withTiming(place, SLIDE)), [slide, place])

  const sliding = useAnimatedStyle(() => ({transform: [{translateY: slide.value}]}))
  const belowHeader = useAnimatedStyle(() => ({
    transform: [{translateY: Math.max(headerHeightOffset - scrollOffset.value, leastOffset.value)}],
  }))

  function press() {
    onPress()
    const session = getDefaultStore().get(sessionAnalyticsDataAtom)
    OrdersBoardAnalytics.OrdersBoardShowNewOrdersClicked({...session, board_type: BoardType.NEW})
  }

  return (
    <Animated.View aria-hidden={!isVisible} pointerEvents="box-none" style={[styles.slot, belowHeader]}>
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
  )
}

const styles = StyleSheet.create({
  slot: {
    position: 'absolute',
    bottom: -SLOT_HEIGHT,
    height: SLOT_HEIGHT,
    alignSelf: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
})
