import {useImperativeHandle, useLayoutEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import Swipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable'
import type {SwipeableRow as Contract} from './contract'

const renderPanel = () => <View style={styles.panel} />

export const SwipeableRow: Contract = ({ref, itemKey, isEnabled, onOpen, children}) => {
  const row = useRef<SwipeableMethods>(null)
  useImperativeHandle(
    ref,
    () => ({
      openRight: () => row.current?.openRight(),
      close: () => row.current?.close(),
    }),
    [],
  )

  const shownKey = useRef(itemKey)
  useLayoutEffect(() => {
    if (shownKey.current !== itemKey) row.current?.reset()
    shownKey.current = itemKey
  }, [itemKey])

  return (
    <Swipeable
      ref={row}
      enabled={isEnabled}
      overshootRight={false}
      renderRightActions={renderPanel}
      onSwipeableOpen={onOpen}
    >
      {children}
    </Swipeable>
  )
}

const styles = StyleSheet.create({panel: {width: '100%'}})
