/*
 * Draws a toggle's control and passes it to `Label`, which puts it in a row if there is a label.
 * The control and the row share one handler that only reports the wanted state: the look changes
 * when the owner passes another `checked`.
 */
import type {PropsWithChildren, Ref} from 'react'
import {Pressable, type StyleProp, StyleSheet, type View, type ViewProps, type ViewStyle} from 'react-native'
import Animated, {type AnimatedStyle} from 'react-native-reanimated'
import {useTheme} from '../../theme/useTheme'
import {TOKENS} from '../../tokens/TOKENS'
import {Label} from './Label'
import type {CheckboxVariant, ToggleProps} from './toggleLook'

interface Props extends PropsWithChildren, ToggleProps<CheckboxVariant> {
  accessibility: Pick<ViewProps, 'role' | 'aria-label' | 'aria-valuetext'>
  /**
   * Comes after the dimming of a disabled toggle, so an opacity in it wins.
   */
  backgroundStyle: StyleProp<AnimatedStyle<ViewStyle>>
  backgroundTestID?: string
  labelTestID?: string
  ref?: Ref<View>
}

/** The touch area, the background and the label of a toggle; its mark comes as the child. */
export function Toggle(props: Props) {
  const {checked, disabled} = props
  const theme = useTheme()
  // An undefined `checked` counts as unchecked and proposes `true`.
  const propose = () => props.onChange?.(!checked)
  return (
    <Label
      ref={props.ref}
      testID={props.labelTestID}
      label={props.label}
      subtitle={props.subtitle}
      labelPosition={props.labelPosition}
      fullWidth={props.fullWidth}
      style={props.labelStyle}
      disabled={disabled}
      onChangeHandler={propose}
    >
      <Pressable
        {...props.accessibility}
        aria-checked={!!checked}
        testID={props.testID}
        disabled={disabled}
        onPress={propose}
        style={[theme.INTERNAL_highlightStyle, props.style]}
      >
        <Animated.View
          testID={props.backgroundTestID}
          style={[StyleSheet.absoluteFill, disabled && styles.disabled, props.backgroundStyle]}
        />
        {props.children}
      </Pressable>
    </Label>
  )
}

/**
 * Needs no theme, so it is made once for all toggles.
 */
const styles = StyleSheet.create({disabled: {opacity: TOKENS.opacity.disabled}})
