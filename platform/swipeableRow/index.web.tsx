import {getDefaultStore} from 'jotai'
import {useImperativeHandle, useLayoutEffect, useRef, useState} from 'react'
import {StyleSheet, View, type ViewStyle} from 'react-native'
import type {SwipeableRow as Contract} from './contract'
import {createSlide} from './createSlide.web'

/**
 * In a browser the gesture library's row sets up its gestures and animations on the thread that scrolls the list.
 * This one does nothing until it is touched.
 */
export const SwipeableRow: Contract = ({ref, itemKey, isEnabledAtom, onOpen, children}) => {
  const view = useRef<View>(null)
  const latest = useRef({isEnabledAtom, onOpen})
  latest.current = {isEnabledAtom, onOpen}
  const [slide] = useState(() =>
    createSlide({
      element: () => view.current,
      isEnabled: () => getDefaultStore().get(latest.current.isEnabledAtom),
      onOpen: () => latest.current.onOpen(),
    }),
  )
  useImperativeHandle(ref, () => slide.handle, [slide])
  // biome-ignore lint/correctness/useExhaustiveDependencies: another item begins in its place.
  useLayoutEffect(() => slide.reset, [slide, itemKey])

  return (
    <View ref={view} style={styles.row} {...slide.responder}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({row: {touchAction: 'pan-y'} as ViewStyle})
