/*
 * Wraps the library's backdrop and tracks whether the sheet has come up, so as to choose what a
 * press does. Until then a press snaps to the first point instead of closing.
 */
import {BottomSheetBackdrop, type BottomSheetBackdropProps} from '@gorhom/bottom-sheet'
import {useCallback, useState} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

const OPENED_DELAY = 50
const FIRST_SNAP_POINT = 0

interface Props extends BottomSheetBackdropProps {
  disappearsOnIndex?: number
}

/** A press closes only a sheet that has opened: a double tap on what opens it would close it again. */
export function BottomSheetBackdropWrapper({disappearsOnIndex = -1, ...backdropProps}: Props) {
  const {animatedIndex} = backdropProps
  const [isOpened, setOpened] = useState(false)
  const updateOpenedState = useCallback(
    (value: boolean) => setTimeout(() => setOpened(value), OPENED_DELAY),
    [],
  )

  useAnimatedReaction(
    () => animatedIndex.value >= FIRST_SNAP_POINT,
    (isUp, wasUp) => {
      // The previous value is null on the first run, so the starting state is reported too. The
      // reaction runs on the UI thread, and React state must be set from the JS one.
      if (isUp !== wasUp) scheduleOnRN(updateOpenedState, isUp)
    },
  )

  return (
    <BottomSheetBackdrop
      appearsOnIndex={FIRST_SNAP_POINT}
      disappearsOnIndex={disappearsOnIndex}
      pressBehavior={isOpened ? 'close' : FIRST_SNAP_POINT}
      {...backdropProps}
    />
  )
}
