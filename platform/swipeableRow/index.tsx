import {useAtomValue} from 'jotai'
import {useCallback, useImperativeHandle, useLayoutEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import Swipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable'
import type {SwipeableRow as Contract} from './contract'

/**
 * "wanted": `openRight` has come before the first layout, when the library would open the row by a width of 0.
 * "begun", "ended": the library has told of the one, and the row is open once it has told of both. With the phone's
 * animations off the end comes first.
 */
type Phase = 'closed' | 'wanted' | 'begun' | 'ended' | 'open'

export const SwipeableRow: Contract = ({ref, itemKey, isEnabledAtom, onOpen, children}) => {
  const isEnabled = useAtomValue(isEnabledAtom)
  const row = useRef<SwipeableMethods>(null)
  const phase = useRef<Phase>('closed')
  const isLaidOut = useRef(false)

  useImperativeHandle(
    ref,
    () => ({
      openRight() {
        if (isLaidOut.current) row.current?.openRight()
        else phase.current = 'wanted'
      },
      close() {
        phase.current = 'closed'
        row.current?.close()
      },
    }),
    [],
  )

  const shownKey = useRef(itemKey)
  useLayoutEffect(() => {
    if (shownKey.current === itemKey) return
    shownKey.current = itemKey
    row.current?.reset()
    // A reset row goes on waiting for the tap that would close it, and no other gets through.
    if (phase.current !== 'closed') row.current?.close()
    phase.current = 'closed'
  }, [itemKey])

  const renderPanel = useCallback(() => {
    function onLayout() {
      isLaidOut.current = true
      if (phase.current === 'wanted') row.current?.openRight()
    }
    return <View style={styles.panel} onLayout={onLayout} />
  }, [])

  // Both are told again after each nudge of an open row, and from another thread: they may mean the item that the row
  // showed before.
  const hear = useCallback(
    (part: 'begun' | 'ended') => {
      const isSecond = phase.current === (part === 'begun' ? 'ended' : 'begun')
      if (phase.current !== 'open') phase.current = isSecond ? 'open' : part
      if (isSecond) onOpen()
    },
    [onOpen],
  )
  const willOpen = useCallback(() => hear('begun'), [hear])
  const didOpen = useCallback(() => hear('ended'), [hear])

  const willClose = useCallback(() => {
    phase.current = 'closed'
  }, [])

  return (
    <Swipeable
      ref={row}
      enabled={isEnabled}
      overshootRight={false}
      renderRightActions={renderPanel}
      onSwipeableWillOpen={willOpen}
      onSwipeableWillClose={willClose}
      onSwipeableOpen={didOpen}
    >
      {children}
    </Swipeable>
  )
}

const styles = StyleSheet.create({panel: {width: '100%'}})
