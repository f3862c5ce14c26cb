/*
 * Turns the scroll offset into the overlay's place, shadow and border, all on the UI thread. Each
 * new offset passes through `overlayAfterScroll`, and its answer drives `shown` between 0 and 1,
 * from which the rest is derived.
 */
import {
  interpolateColor,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {changeRgbaAlpha, useTheme} from '~/shared/ui/uikit'
import {OVERLAY_AT_START, overlayAfterScroll} from './overlayRule'
import {SLIDE} from './slide'

const ELEVATION = 4

/** Slides the overlay in and out as the list scrolls, without the script thread. */
export function useOverlaySlide(scrollOffset: SharedValue<number>, height: number) {
  const {g500} = useTheme().colors
  const state = useSharedValue(OVERLAY_AT_START)
  const shown = useSharedValue(0)

  useAnimatedReaction(
    () => scrollOffset.value,
    offset => {
      const last = state.get()
      const next = overlayAfterScroll(last, offset)
      state.set(next)
      // Animates only when the answer flips; otherwise every scroll step would restart the timing.
      if (next.isShown !== last.isShown) shown.set(withTiming(next.isShown ? 1 : 0, SLIDE))
    },
  )

  // At 0 the overlay lies its full height above the top edge, at 1 in place: with a height of 112,
  // from -112 to 0.
  const translateY = useDerivedValue(() => (shown.value - 1) * height)
  const clear = changeRgbaAlpha(g500, 0)
  const border = changeRgbaAlpha(g500, 0.02)
  const style = useAnimatedStyle(() => ({
    transform: [{translateY: translateY.value}],
    elevation: shown.value * ELEVATION,
    shadowColor: interpolateColor(shown.value, [0, 1], [clear, g500]),
    borderColor: interpolateColor(shown.value, [0, 1], [clear, border]),
  }))
  return {translateY, style}
}
