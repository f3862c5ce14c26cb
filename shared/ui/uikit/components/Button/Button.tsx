import {useThrottledCallback} from '@vandro/hooks'
import type {ReactNode} from 'react'
import {ButtonRow} from './ButtonRow'
import {GestureButton} from './GestureButton'
import {useGestureType} from './GestureTypeProvider'
import {type ButtonVariant, getStyleByVariant} from './getStyleByVariant'
import {LoadingCover} from './LoadingCover'
import {NativeButton} from './NativeButton'
import type {ButtonPressEvent, PressProps} from './pressEngine'
import {type ButtonSize, getButtonSizedProperties} from './sizes'
import {useButtonStyles} from './useButtonStyles'

export interface ButtonProps extends PressProps {
  variant?: ButtonVariant
  size?: ButtonSize
  subtitle?: string
  /** At most one icon is drawn: this one, else `rightIcon`, else `leftIcon`. Without children the button is square. */
  icon?: ReactNode
  iconPosition?: 'left' | 'right'
  leftIcon?: ReactNode
  rightIcon?: ReactNode
  /** A square button whose children are the icon. */
  iconOnly?: boolean
  /** Keeps the label in the middle of a button that has an icon at one side. */
  fullWidth?: boolean
  loading?: boolean
  /** For a loader that stands for a part of the label only, such as a count: presses are taken all the same. */
  pressableWhileLoading?: boolean
  disabled?: boolean
  /** Keeps `size` on a small screen. */
  disableAdaptive?: boolean
  noThrottle?: boolean
  /** For how many milliseconds after a press further presses are dropped. */
  throttleTime?: number
}

export function Button({
  variant = 'primaryBrand',
  size = 'm',
  subtitle,
  icon,
  iconPosition = 'left',
  leftIcon,
  rightIcon,
  iconOnly = false,
  fullWidth = true,
  loading = false,
  pressableWhileLoading = false,
  disabled = false,
  disableAdaptive = false,
  noThrottle = false,
  throttleTime = 300,
  testID = 'uiButton',
  onPress,
  style,
  children,
  ...pressProps
}: ButtonProps) {
  const Engine = useGestureType() === 'native' ? NativeButton : GestureButton
  const isIconButton = iconOnly || (Boolean(icon) && !children)
  const ownStyle = useButtonStyles({variant, size, disableAdaptive, isIconButton, disabled})
  const {backgroundColor, textColor} = getStyleByVariant(variant)
  const throttledPress = useThrottledCallback((event: ButtonPressEvent) => onPress?.(event), throttleTime, [
    onPress,
  ])

  return (
    <Engine
      {...pressProps}
      testID={testID}
      style={[ownStyle, style]}
      backgroundColor={backgroundColor}
      isBlocked={disabled || (loading && !pressableWhileLoading)}
      onPress={noThrottle ? onPress : throttledPress}
    >
      {isIconButton ? (
        children || icon
      ) : (
        <ButtonRow
          icon={icon || rightIcon || leftIcon}
          iconPosition={rightIcon ? 'right' : iconPosition}
          subtitle={subtitle}
          font={getButtonSizedProperties(size, disableAdaptive).font}
          color={textColor}
          fullWidth={fullWidth}
        >
          {children}
        </ButtonRow>
      )}
      {loading && <LoadingCover variant={variant} />}
    </Engine>
  )
}
