import {useImperativeHandle, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import Swipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable'
import {dropPress} from '../touch/dropPress'
import type {SwipeableRow as Contract} from './contract'

const renderPanel = () => <View style={styles.panel} />

export const SwipeableRow: Contract = ({ref, isEnabled, onOpen, children}) => {
  const row = useRef<SwipeableMethods>(null)
  useImperativeHandle(
    ref,
    () => ({
      openRight: () => row.current?.openRight(),
      close: () => row.current?.close(),
    }),
    [],
  )
  return (
    <Swipeable
      ref={row}
      enabled={isEnabled}
      overshootRight={false}
      renderRightActions={renderPanel}
      onSwipeableWillOpen={dropPress}
      onSwipeableWillClose={dropPress}
      onSwipeableOpen={onOpen}
    >
      {children}
    </Swipeable>
  )
}

const styles = StyleSheet.create({panel: {width: '100%'}})
