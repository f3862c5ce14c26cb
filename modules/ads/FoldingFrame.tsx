import {type PropsWithChildren, useEffect, useRef} from 'react'
import type {View} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {screen} from '~/platform/screen'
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
 * is not on screen, as when it loads ahead of the scrolling, takes its height at once.
 */
export function FoldingFrame({isOpen, height, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const frame = useRef<View>(null)
  const shownHeight = useSharedValue(0)
  useEffect(() => {
    let isLatest = true
    const target = isOpen ? height : 0
    frame.current?.measureInWindow((_x, top, _width, shown) => {
      const isOnScreen = top < screen.window().height && top + shown >= 0
      const duration = isOpen ? OPENING_MS : FOLDING_MS
      if (isLatest) shownHeight.set(isOnScreen ? withTiming(target, {duration}) : target)
    })
    return () => {
      isLatest = false
    }
  }, [isOpen, height, shownHeight])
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
