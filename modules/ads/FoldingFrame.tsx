import {type PropsWithChildren, useEffect} from 'react'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'

const OPENING_MS = 1000
const FOLDING_MS = 500

interface Props extends PropsWithChildren {
  isOpen: boolean
  /** When open. */
  height: number
}

export function FoldingFrame({isOpen, height, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const shownHeight = useSharedValue(0)
  useEffect(() => {
    shownHeight.set(withTiming(isOpen ? height : 0, {duration: isOpen ? OPENING_MS : FOLDING_MS}))
  }, [isOpen, height, shownHeight])
  const folding = useAnimatedStyle(() => ({height: shownHeight.get()}))

  return (
    <Animated.View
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
