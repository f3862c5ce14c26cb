import {memo, useEffect} from 'react'
import Animated from 'react-native-reanimated'
import {os} from '~/platform/os'
import {useFadeAnimation} from '../../hooks/useFadeAnimation'
import {useTheme} from '../../theme/useTheme'
import {growWithText} from '../../utils/growWithText'
import {getInputParamsBySize, type InputSize} from '../../utils/inputSizes'
import {Typography} from '../Typography/Typography'

interface Props {
  label?: string
  isVisible: boolean
  invalid?: boolean
  size: InputSize
}

const IOS_FADE_IN_MS = 150

/** Mounted without a label too, so that one that comes later fades in. Typing doesn't draw it again. */
export const FloatingLabel = memo(function FloatingLabel({label, isVisible, invalid, size}: Props) {
  const line = growWithText(useTheme().oldFonts.BodyS.lineHeight)
  const {animatedStyle, fadeIn, fadeOut} = useFadeAnimation({start: 0, end: 1, defaultVisible: isVisible})

  useEffect(() => {
    if (isVisible) fadeIn(os.select({ios: IOS_FADE_IN_MS, android: undefined}))
    else fadeOut()
  }, [isVisible, fadeIn, fadeOut])

  if (!label) return null
  return (
    <Animated.View
      style={[
        getInputParamsBySize(size).label,
        // The field moves up under the label's one line.
        {marginBottom: -line, maxHeight: isVisible ? undefined : line},
        animatedStyle,
      ]}
    >
      <Typography font="BodyS" color={invalid ? 'errorText' : 'textSecondary'}>
        {label}
      </Typography>
    </Animated.View>
  )
})
