import {type PropsWithChildren, useState} from 'react'
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

interface Props extends PropsWithChildren {
  isOpen: boolean
  /** How much of the content shows, from 0 to 1. */
  spread: Animated.Value
  contentStyle?: StyleProp<ViewStyle>
  onMeasured?(contentHeight: number): void
}

/** The part of an accordion that unfolds. */
export function FoldingClip({isOpen, spread, contentStyle, onMeasured, children}: Props) {
  const [contentHeight, setContentHeight] = useState(0)

  function measure({nativeEvent}: LayoutChangeEvent) {
    const measured = Math.round(nativeEvent.layout.height)
    if (measured === contentHeight) return
    setContentHeight(measured)
    onMeasured?.(measured)
    // An open section follows its content at once, without an animation.
    if (isOpen) spread.setValue(1)
  }

  const height = spread.interpolate({inputRange: [0, 1], outputRange: [0, contentHeight]})
  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.clip, {height}]}>
      <View style={[styles.content, contentStyle]} onLayout={measure}>
        {children}
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  clip: {overflow: 'hidden'},
  // Out of the flow, so that its height doesn't depend on the animated one.
  content: {position: 'absolute', left: 0, right: 0},
})
