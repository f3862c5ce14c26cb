import {type PropsWithChildren, useEffect} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import Animated from 'react-native-reanimated'
import {os} from '~/platform/os'
import {textField} from '~/platform/textField'
import {useFadeAnimation} from '../../hooks/useFadeAnimation'
import {useSlideAnimation} from '../../hooks/useSlideAnimation'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {getInputParamsBySize, type InputSize} from '../../utils/inputSizes'
import {Typography} from '../Typography/Typography'

interface Props extends PropsWithChildren {
  label?: string
  isLabelVisible: boolean
  invalid?: boolean
  size?: InputSize
  style?: StyleProp<ViewStyle>
}

const FIELD_SHIFT = 8
const IOS_FADE_IN_MS = 150

/** The field keeps its place in the tree without a label too, so a label that comes or goes costs no focus. */
export function LabeledFieldWrapper({label, isLabelVisible, invalid, size = 'base', style, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {
    animatedStyle: fade,
    fadeIn,
    fadeOut,
  } = useFadeAnimation({start: 0, end: 1, defaultVisible: isLabelVisible})
  const {
    animatedStyle: shift,
    slideDown,
    slideUp,
  } = useSlideAnimation({start: 0, end: FIELD_SHIFT, defaultMoved: isLabelVisible})

  useEffect(() => {
    if (isLabelVisible) {
      fadeIn(os.select({ios: IOS_FADE_IN_MS, android: undefined}))
      slideDown()
    } else {
      fadeOut()
      slideUp()
    }
  }, [isLabelVisible, fadeIn, fadeOut, slideDown, slideUp])

  return (
    <View style={[!!label && textField.clipStyle, style]}>
      {!!label && (
        <Animated.View
          style={[
            styles.label,
            getInputParamsBySize(size).label,
            !isLabelVisible && styles.hiddenLabel,
            fade,
          ]}
        >
          <Typography font="BodyS" color={invalid ? 'errorText' : 'textSecondary'}>
            {label}
          </Typography>
        </Animated.View>
      )}
      <Animated.View style={shift}>{children}</Animated.View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  label: {marginBottom: -theme.spaces[4]},
  hiddenLabel: {maxHeight: theme.oldFonts.BodyS.lineHeight},
}))
