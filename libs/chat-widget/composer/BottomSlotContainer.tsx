/*
 * Places the host's content in a full-width row that wraps, calling it with the keyboard's state
 * where it is a function.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useKeyboardShown} from '../primitives/useKeyboardShown'

/** What the host shows between the messages and the composer. */
export type BottomSlot = ReactNode | ((state: {keyboardVisible: boolean}) => ReactNode)

export function BottomSlotContainer({children}: {children: BottomSlot}) {
  // Ahead of the early return, since hooks must run on each render.
  const keyboardVisible = useKeyboardShown()
  if (!children) return null
  return (
    <View style={styles.slot}>{typeof children === 'function' ? children({keyboardVisible}) : children}</View>
  )
}

const styles = StyleSheet.create({slot: {width: '100%', flexDirection: 'row', flexWrap: 'wrap'}})
