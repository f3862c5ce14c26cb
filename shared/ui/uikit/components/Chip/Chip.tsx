/*
 * Joins a chip's box, its press feedback and its content. The gesture type from the context picks
 * the pressable, and both kinds get the same props. A press animates an opacity that `ChipContent`
 * puts on its backdrop.
 */
import {Pressable} from 'react-native'
import {useGestureType} from '../Button/GestureTypeProvider'
import {useFeedbackAnimation} from '../Button/useFeedbackAnimation'
import {TouchableWithoutFeedbackGesture} from '../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'
import {ChipContent} from './ChipContent'
import type {ChipProps} from './chipProps'
import {useChipStyles} from './useChipStyles'

/** A one-line pill that can be pressed and selected. */
export function Chip({
  size,
  variant,
  isSelected = false,
  iconLeft,
  iconRight,
  textStyle,
  style,
  children,
  ...props
}: ChipProps) {
  const isNative = useGestureType() === 'native'
  const {styles} = useChipStyles({size, variant, disabled: props.disabled})
  const {animate, opacityAnimatedStyle} = useFeedbackAnimation()

  // Order matters: the caller's props may replace the test id, but the feedback handlers come
  // after them. A chip without `onPress` gets no feedback handlers.
  const box = {
    testID: 'uiChipPressable',
    ...props,
    ...(props.onPress && {onPressIn: () => animate(true), onPressOut: () => animate(false)}),
    style: [styles, style],
    children: (
      <ChipContent
        {...{size, variant, isSelected, iconLeft, iconRight, textStyle}}
        backdropStyle={opacityAnimatedStyle}
      >
        {children}
      </ChipContent>
    ),
  }
  return isNative ? (
    <Pressable aria-selected={isSelected} {...box} />
  ) : (
    <TouchableWithoutFeedbackGesture {...box} />
  )
}
