import {type ReactNode, useLayoutEffect} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {useSharedValue, type WithTimingConfig, withTiming} from 'react-native-reanimated'
import {useTheme} from '../../theme/useTheme'
import type {ColorName} from '../../tokens/colors'

const VARIANTS = {
  primary: {on: 'controlPrimary', mark: 'decorMono6'},
  primaryBrand: {on: 'controlPrimaryBrand', mark: 'decorMono6'},
  secondary: {on: 'controlToggle', mark: 'decorMono1'},
} satisfies Record<string, {on: ColorName; mark: ColorName}>

export type CheckboxVariant = keyof typeof VARIANTS

export type ToggleVariant = Exclude<CheckboxVariant, 'secondary'>

/** What the checkbox, the radio and the switcher have in common. */
export interface ToggleProps<Variant = ToggleVariant> {
  checked?: boolean
  /** Told the state that a tap proposes. */
  onChange?: (checked: boolean) => void
  disabled?: boolean
  invalid?: boolean
  variant?: Variant
  /** With it, the whole row takes the tap. */
  label?: ReactNode
  subtitle?: ReactNode
  labelPosition?: 'start' | 'end'
  fullWidth?: boolean
  /** Of the row; `style` is that of the control itself. */
  labelStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function useToggleColors({variant = 'primaryBrand', invalid}: ToggleProps<CheckboxVariant>) {
  const {colors} = useTheme()
  return {
    off: invalid ? colors.controlToggleError : colors.controlToggle,
    on: colors[VARIANTS[variant].on],
    mark: colors[VARIANTS[variant].mark],
  }
}

/** 0 is the unchecked look and 1 the checked one; the curves overshoot both. */
export function useToggleProgress(checked: boolean | undefined, timing: WithTimingConfig) {
  const target = checked ? 1 : 0
  const progress = useSharedValue(target)
  useLayoutEffect(() => {
    progress.set(withTiming(target, timing))
  }, [progress, target, timing])
  return progress
}
