import {IS_ANDROID} from '@vandro/utils-rn'
import {type TouchableWithoutFeedbackProps, View} from 'react-native'
import {RippleTouchable, TouchableOpacity, TouchableWithoutFeedback} from '~/platform/touch'
import {GlobalStyles} from '../styles/GlobalStyles'
import {RaisedTouchable} from './RaisedTouchable'

export const NativeTouchableType = {raised: 'raised', flat: 'flat'} as const
export type NativeTouchableType = keyof typeof NativeTouchableType

type HandedOn =
  | 'children'
  | 'style'
  | 'onPress'
  | 'onPressIn'
  | 'onPressOut'
  | 'onLongPress'
  | 'onLayout'
  | 'disabled'
  | 'testID'
  | 'hitSlop'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'accessibilityRole'

export interface NativeTouchableProps extends Pick<TouchableWithoutFeedbackProps, HandedOn> {
  /** A raised one is filled, dark unless its style says otherwise; a flat one has no background. */
  type?: NativeTouchableType
  /** The only kind that takes `onLayout` and `accessibilityHint`. */
  iosWithoutFeedback?: boolean
  /** The pressed colour of a raised one. */
  effectColor?: string
  useAndroidFlatTouchableRoundedRippleEffect?: boolean
}

/** Answers a press as the phone's own controls do: with a ripple on Android, by fading or darkening on iOS. */
export function NativeTouchable({
  type = NativeTouchableType.flat,
  iosWithoutFeedback,
  effectColor,
  useAndroidFlatTouchableRoundedRippleEffect: isBorderless,
  disabled = false,
  onLayout,
  accessibilityHint,
  style,
  children,
  ...rest
}: NativeTouchableProps) {
  // Without a label a screen reader reads the texts inside one by one.
  const common = {...rest, disabled, accessible: Boolean(rest.accessibilityLabel)}

  if (iosWithoutFeedback && !IS_ANDROID) {
    return (
      <TouchableWithoutFeedback {...common} onLayout={onLayout} accessibilityHint={accessibilityHint}>
        <View style={[GlobalStyles.flex1, style]}>{children}</View>
      </TouchableWithoutFeedback>
    )
  }
  if (type === NativeTouchableType.raised) {
    return (
      <RaisedTouchable {...common} effectColor={effectColor} style={style}>
        {children}
      </RaisedTouchable>
    )
  }
  if (IS_ANDROID) {
    return (
      <RippleTouchable {...common} isBorderless={isBorderless}>
        <View style={style}>{children}</View>
      </RippleTouchable>
    )
  }
  return (
    <TouchableOpacity {...common} style={style}>
      {children}
    </TouchableOpacity>
  )
}
