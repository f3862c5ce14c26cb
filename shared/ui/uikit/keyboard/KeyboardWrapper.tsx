import type {PropsWithChildren} from 'react'
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue} from 'react-native-reanimated'
import {useKeyboard} from './useKeyboard'

interface Props extends PropsWithChildren {
  behavior?: 'height' | 'padding'
  keyboardVerticalOffset?: number
  style?: StyleProp<ViewStyle>
}

/**
 * Makes room for the keyboard, by a padding under its children or by shrinking. Of the phone's own bar the children keep
 * clear themselves.
 */
export function KeyboardWrapper({behavior, keyboardVerticalOffset, style, children}: Props) {
  const {keyboardHeight} = useKeyboard({keyboardVerticalOffset})
  const fullHeight = useSharedValue(0)
  const shrinks = behavior === 'height'

  const room = useAnimatedStyle(() => {
    if (!shrinks) return {paddingBottom: keyboardHeight.value}
    // A view that fills its parent ignores a height, but not an upper limit.
    const isShrunk = keyboardHeight.value > 0 && fullHeight.value > 0
    return {maxHeight: isShrunk ? Math.max(0, fullHeight.value - keyboardHeight.value) : '100%'}
  })

  function noteFullHeight({nativeEvent}: LayoutChangeEvent) {
    if (keyboardHeight.value === 0) fullHeight.value = nativeEvent.layout.height
  }

  return (
    <Animated.View style={[styles.wrapper, room, style]} onLayout={shrinks ? noteFullHeight : undefined}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({wrapper: {flex: 1}})
