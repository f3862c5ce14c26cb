import {type PropsWithChildren, useEffect} from 'react'
import {useWindowDimensions} from 'react-native'
import Animated, {
  measure,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'

const OPENING_MS = 1000
const FOLDING_MS = 500

interface Props extends PropsWithChildren {
  isOpen: boolean
  /** When open. */
  height: number
}

/**
 * Opens and folds before the specialist's eyes. All the while the list lays its rows out again and again, so an ad that
 * is not on screen, as when it loads ahead of the scrolling or is scrolled past, takes its height at once.
 */
export function FoldingFrame({isOpen, height, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const frame = useAnimatedRef<Animated.View>()
  const windowHeight = useWindowDimensions().height
  const target = isOpen ? height : 0
  const shownHeight = useSharedValue(0)
  useEffect(() => {
    shownHeight.set(withTiming(target, {duration: isOpen ? OPENING_MS : FOLDING_MS}))
  }, [isOpen, target, shownHeight])
  useAnimatedReaction(
    () => shownHeight.get(),
    () => {
      // A phone measures nothing on a screen that is hidden.
      const place = measure(frame)
      const isOnScreen = place && place.pageY < windowHeight && place.pageY + place.height >= 0
      if (!isOnScreen) shownHeight.set(target)
    },
  )
  const folding = useAnimatedStyle(() => ({height: shownHeight.get()}))

  return (
    <Animated.View
      ref={frame}
      testID="board_ad_banner"
      aria-hidden={!isOpen}
      style={[styles.frame, isOpen && styles.gapBelow, folding]}
    >
      {children}
    </Animated.View>
  )
}

const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  frame: {alignItems: 'center', borderRadius: radii.xl, overflow: 'hidden'},
  gapBelow: {marginBottom: spaces[2]},
}))
