/*
 * Puts the kit's look and behaviour on the sheet of `BottomSheet`. The wrapper keeps `onOpened`,
 * `onClosed` and `disappearsOnIndex` for itself, turns them into the library's callbacks and
 * backdrop, and passes what is left on as it came.
 */
import type {BottomSheetBackdropProps} from '@gorhom/bottom-sheet'
import {useCallback} from 'react'
import {useReducedMotion} from 'react-native-reanimated'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {sheetIndicatorStyle} from '../MicroBottomSheet/sheetIndicatorStyle'
import {BottomSheet, type BottomSheetProps} from './BottomSheet'
import {BottomSheetBackdropWrapper} from './BottomSheetBackdropWrapper'
import {
  BOTTOM_SHEET_BORDER_RADIUS,
  BOTTOM_SHEET_HANDLE_HEIGHT,
  SMALL_SCREEN_BOTTOM_SHEET_BORDER_RADIUS,
} from './constants'

export interface BottomSheetWrapperProps extends BottomSheetProps {
  /** Called at every snap point that the sheet comes to. */
  onOpened?: () => void
  onClosed?: () => void
  /** The snap point at which the backdrop is gone; without it, when the sheet is closed. */
  disappearsOnIndex?: number
}

/** A sheet with snap points, in the kit's look. Settings of the library replace the kit's. */
export function BottomSheetWrapper({
  onOpened,
  onClosed,
  disappearsOnIndex,
  backgroundStyle,
  handleStyle,
  handleIndicatorStyle,
  ...sheetProps
}: BottomSheetWrapperProps) {
  const styles = useStyleSheet(styleSheet)
  const {INTERNAL_highlightStyle} = useTheme()
  const isMotionReduced = useReducedMotion()

  // The sheet uses this function as a component type. A new function at each render would be a new
  // type, and React would mount the backdrop afresh, so it changes only with `disappearsOnIndex`.
  const Backdrop = useCallback(
    (props: BottomSheetBackdropProps) => (
      <BottomSheetBackdropWrapper {...props} disappearsOnIndex={disappearsOnIndex} />
    ),
    [disappearsOnIndex],
  )

  const onChange = useCallback(
    (index: number) => {
      // The library reports a closed sheet as index -1, which is left to `onClose`. A move from
      // snap point 0 to 1 calls `onOpened` again.
      if (index > -1) onOpened?.()
    },
    [onOpened],
  )

  // In the background the caller's style beats the kit's radius, and the highlight style beats
  // both. `sheetProps` comes last, so an `onChange` given there takes the place of the one above,
  // and `onOpened` is then not called.
  return (
    <BottomSheet
      animateOnMount={!isMotionReduced}
      backdropComponent={Backdrop}
      backgroundStyle={[styles.background, backgroundStyle, INTERNAL_highlightStyle]}
      handleStyle={[styles.handle, handleStyle]}
      handleIndicatorStyle={[styles.indicator, handleIndicatorStyle]}
      enablePanDownToClose
      onChange={onChange}
      onClose={onClosed}
      {...sheetProps}
    />
  )
}

const styleSheet = createStyleSheet(({theme, currentBreakpoint}) => ({
  background: {
    borderRadius:
      currentBreakpoint === 'm' ? BOTTOM_SHEET_BORDER_RADIUS : SMALL_SCREEN_BOTTOM_SHEET_BORDER_RADIUS,
  },
  handle: {height: BOTTOM_SHEET_HANDLE_HEIGHT},
  indicator: sheetIndicatorStyle(theme.colors.decorMono3),
}))
