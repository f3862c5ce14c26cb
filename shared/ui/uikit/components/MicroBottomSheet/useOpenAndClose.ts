/*
 * Turns layouts and requests to open or close into moves of one sheet, and tells the owner how
 * they end. Before the first layout there is no height to slide over: `open` then only takes back
 * an earlier close, and `close` finishes on the spot. The first layout starts the opening that was
 * waiting for it.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useMemo} from 'react'
import type {LayoutChangeEvent} from 'react-native'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN, scheduleOnUI} from 'react-native-worklets'
import type {Size} from '~/platform/screen/contract'
import {ANIMATION_SOURCE, HIDDEN_POSITION, OPEN_POSITION} from './constants'
import type {MicroBottomSheetCallbacks} from './types'
import type {usePositionAnimation} from './usePositionAnimation'

/** A sheet opens by itself when its first layout tells how high it is, unless it was closed before that. */
export function useOpenAndClose(
  {animatedPosition, animatedAnimationSource, animateToPosition}: ReturnType<typeof usePositionAnimation>,
  layout: SharedValue<Size>,
  {onOpened, onOpenedWorklet, onClosing, onClosed, onClosedWorklet}: MicroBottomSheetCallbacks,
) {
  const isLaidOut = useSharedValue(false)
  const isClosedEarly = useSharedValue(false)
  const tellOpened = usePersistCallback(() => onOpened?.())
  const tellClosing = usePersistCallback(() => onClosing?.())
  const tellClosed = usePersistCallback(() => onClosed?.())

  return useMemo(() => {
    const opened = () => {
      'worklet'
      onOpenedWorklet?.()
      scheduleOnRN(tellOpened)
    }

    const closed = () => {
      'worklet'
      onClosedWorklet?.()
      scheduleOnRN(tellClosed)
    }

    const open = () => {
      'worklet'
      isClosedEarly.value = false
      if (isLaidOut.value) animateToPosition(OPEN_POSITION, ANIMATION_SOURCE.MOUNT, 0, opened)
    }

    const close = () => {
      'worklet'
      // A close marks its slide as `USER` until the slide ends or is replaced, so a repeated close
      // neither restarts it nor calls `onClosing` again.
      if (animatedAnimationSource.value === ANIMATION_SOURCE.USER) return
      if (isLaidOut.value) {
        scheduleOnRN(tellClosing)
        animateToPosition(layout.value.height, ANIMATION_SOURCE.USER, 0, closed)
      } else if (!isClosedEarly.value) {
        // The flag lets the closed callbacks run once for repeated early closes, and keeps the
        // first layout from opening the sheet. `onClosing` is not called, as nothing slides.
        isClosedEarly.value = true
        animatedPosition.value = HIDDEN_POSITION
        closed()
      }
    }

    const takeLayout = (size: Size) => {
      'worklet'
      layout.value = size
      if (isLaidOut.value) return
      isLaidOut.value = true
      if (animatedPosition.value === OPEN_POSITION) return
      // The slide has to start out of view: a sheet measured at 400 is put at 400 first, then
      // moves to the open position. One that was closed early waits there for the next `open`.
      animatedPosition.value = size.height
      if (!isClosedEarly.value) open()
    }

    const onLayout = ({nativeEvent}: LayoutChangeEvent) =>
      scheduleOnUI(takeLayout, {width: nativeEvent.layout.width, height: nativeEvent.layout.height})

    return {open, close, onLayout}
  }, [
    animatedPosition,
    animatedAnimationSource,
    animateToPosition,
    layout,
    isLaidOut,
    isClosedEarly,
    onOpenedWorklet,
    onClosedWorklet,
    tellOpened,
    tellClosing,
    tellClosed,
  ])
}
