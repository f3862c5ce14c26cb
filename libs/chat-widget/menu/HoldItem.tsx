import {memo, type PropsWithChildren, useCallback, useMemo, useState} from 'react'
import {StyleSheet, type View} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  measure,
  ReduceMotion,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import type {EnrichedMessage} from '~/libs/chat-widget-core'
import {keyboard} from '~/platform/keyboard'
import {dropPress} from '~/platform/touch/dropPress'
import {ALIGNMENTS, type ItemRect} from './menuLayout'
import {PortaledMessageWithMenu} from './PortaledMessageWithMenu'

const LONG_PRESS_MIN_DURATION_MS = 150
const HOLD_ITEM_SCALE_DOWN_VALUE = 0.95
// A hold takes as long where animations are off.
const AT_ONCE = {duration: 1, reduceMotion: ReduceMotion.Never}
const SCALE_DOWN = {duration: 210, reduceMotion: ReduceMotion.Never}
const SCALE_BACK = {duration: 125}

const dismissKeyboard = () => keyboard.dismiss()

/**
 * A held bubble shrinks, and when it has shrunk its menu opens. The menu is mounted unseen while it shrinks, so that
 * the opening itself waits for no script. Every row has one of these: all else that a menu needs is in the menu.
 */
export const HoldItem = memo(function HoldItem({
  message,
  children,
}: PropsWithChildren<{message: EnrichedMessage}>) {
  const wrapper = useAnimatedRef<View>()
  const isActive = useSharedValue(false)
  const itemScale = useSharedValue(1)
  const [heldRect, setHeldRect] = useState<ItemRect>()

  const close = useCallback(() => {
    isActive.set(false)
    setHeldRect(undefined)
  }, [isActive])

  const longPress = useMemo(
    () =>
      Gesture.LongPress()
        // An Android phone's list gets no finger that a long press has taken: until the menu opens, it may still scroll.
        .minDuration(LONG_PRESS_MIN_DURATION_MS + SCALE_DOWN.duration)
        // The menu closes the keyboard, and the bubble moves away from the finger. It is still held until that lifts.
        .shouldCancelWhenOutside(false)
        .onBegin(() => {
          // Moves nothing: it ends after the delay, unless the finger has lifted by then.
          const hold = withTiming(1, AT_ONCE, isHeld => {
            const place = isHeld && measure(wrapper)
            if (!place) return
            scheduleOnRN(setHeldRect, {
              x: place.pageX,
              y: place.pageY,
              width: place.width,
              height: place.height,
            })
            itemScale.value = withTiming(HOLD_ITEM_SCALE_DOWN_VALUE, SCALE_DOWN, isFinished => {
              if (!isFinished) return
              isActive.value = true
              itemScale.value = withTiming(1, SCALE_BACK)
              scheduleOnRN(dismissKeyboard)
            })
          })
          itemScale.value = withDelay(LONG_PRESS_MIN_DURATION_MS, hold, ReduceMotion.Never)
        })
        .onFinalize(() => {
          itemScale.value = withTiming(1, SCALE_BACK)
          // Or lifting the finger would choose the item that has come to lie under it.
          scheduleOnRN(isActive.value ? dropPress : close)
        }),
    [wrapper, isActive, itemScale, close],
  )

  const look = useAnimatedStyle(() => ({
    opacity: isActive.value ? 0 : 1,
    transform: [{scale: itemScale.value}],
  }))
  const {$type} = message

  return (
    <>
      <GestureDetector gesture={longPress} touchAction="pan-y">
        <Animated.View
          ref={wrapper}
          collapsable={false}
          style={[$type === 'system' ? styles.centred : styles.atSide, {alignItems: ALIGNMENTS[$type]}, look]}
        >
          {children}
        </Animated.View>
      </GestureDetector>
      {heldRect && (
        <PortaledMessageWithMenu
          message={message}
          rect={heldRect}
          isActive={isActive}
          itemScale={itemScale}
          onClose={close}
        >
          {children}
        </PortaledMessageWithMenu>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  atSide: {width: '100%', maxWidth: '80%'},
  centred: {width: '100%', maxWidth: 300},
})
