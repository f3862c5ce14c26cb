import type {PropsWithChildren} from 'react'
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue} from 'react-native-reanimated'
import {os} from '~/platform/os'
import {useInsets} from '~/platform/screen'
import {useKeyboard} from './useKeyboard'

interface Props extends PropsWithChildren {
  behavior?: 'height' | 'padding'
  keyboardVerticalOffset?: number
  style?: StyleProp<ViewStyle>
}

/** Makes room for the keyboard, by a padding under its children or by shrinking. */
export function KeyboardWrapper({behavior, keyboardVerticalOffset, style, children}: Props) {
  const {keyboardHeight} = useKeyboard({keyboardVerticalOffset})
  const fullHeight = useSharedValue(0)
  const shrinks = behavior === 'height'
  // An iPhone counts its home bar into the keyboard, and the children keep clear of that bar already.
  const correction = os.select({ios: useInsets().bottom, android: 0})

  const room = useAnimatedStyle(() => {
    if (!shrinks) return {paddingBottom: Math.max(0, keyboardHeight.value - correction)}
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
