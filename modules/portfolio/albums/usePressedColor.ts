import {BooleanAnimationPresets, useBooleanAnimatedValue} from '@vandro/utils-rn'
import {useMemo} from 'react'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

/** A background that turns grey while something is pressed, and what tells it so. */
export function usePressedColor(duration: number) {
  const [setPressed, progress] = useBooleanAnimatedValue(false, {
    ...BooleanAnimationPresets.EASE_IN_OUT,
    duration,
  })
  const backgroundColor = useMemo(
    () => progress.interpolate({inputRange: [0, 1], outputRange: [COLORS.g100, COLORS.g200]}),
    [progress],
  )
  return {backgroundColor, setPressed}
}
