/*
 * Stacks a floating label over a field and slides the field to make room for it. One flag drives
 * both movements: the label fades by it while the field goes down or up.
 */
import {type PropsWithChildren, useEffect} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import Animated from 'react-native-reanimated'
import {textField} from '~/platform/textField'
import {useSlideAnimation} from '../../hooks/useSlideAnimation'
import {growWithText} from '../../utils/growWithText'
import type {InputSize} from '../../utils/inputSizes'
import {FloatingLabel} from './FloatingLabel'

interface Props extends PropsWithChildren {
  label?: string
  isLabelVisible: boolean
  invalid?: boolean
  size?: InputSize
  style?: StyleProp<ViewStyle>
}

/**
 * The way that the field slides under a shown label, before `growWithText` is applied to it.
 */
const FIELD_SHIFT = 8

/** The field keeps its place in the tree without a label too, so a label that comes or goes costs no focus. */
export function LabeledFieldWrapper({label, isLabelVisible, invalid, size = 'base', style, children}: Props) {
  const {animatedStyle, slideDown, slideUp} = useSlideAnimation({
    start: 0,
    end: growWithText(FIELD_SHIFT),
    defaultMoved: isLabelVisible,
  })

  // Runs after the first draw too, not only when the flag flips; `defaultMoved` above gives the
  // hook the state for that first draw. The functions are dependencies, so they must keep their
  // identity, or the slide would be asked for on each draw.
  useEffect(() => {
    if (isLabelVisible) slideDown()
    else slideUp()
  }, [isLabelVisible, slideDown, slideUp])

  return (
    <View style={[!!label && textField.clipStyle, style]}>
      <FloatingLabel label={label} isVisible={isLabelVisible} invalid={invalid} size={size} />
      <Animated.View style={animatedStyle}>{children}</Animated.View>
    </View>
  )
}
