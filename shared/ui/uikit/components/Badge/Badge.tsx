import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewProps, type ViewStyle} from 'react-native'
import {useTheme} from '../../theme/useTheme'
import type {ButtonVariant} from '../Button/getStyleByVariant'
import {SmallTextRow} from '../SmallTextRow/SmallTextRow'
import {Typography} from '../Typography/Typography'
import {type BadgeSize, useBadgeStyles} from './useBadgeStyles'

const FONTS = {
  s: {regular: 'BodyS', semibold: 'BodySSemiBold'},
  m: {regular: 'BodyM', semibold: 'BodyMSemiBold'},
} as const

export interface BadgeProps extends ViewProps {
  /** Stands above the text. */
  title?: ReactNode
  /** "l" is a tile with a pale caption and without icons. */
  size?: BadgeSize
  variant?: ButtonVariant
  semibold?: boolean
  iconLeft?: ReactNode
  iconRight?: ReactNode
  /** Of the row that holds the text and the icons. */
  textStyle?: StyleProp<ViewStyle>
}

/** A label in the colours of a button. */
export function Badge({
  title,
  size = 's',
  variant = 'secondary',
  semibold,
  iconLeft,
  iconRight,
  style,
  textStyle,
  testID = 'uiBadgePressable',
  children,
  ...rest
}: BadgeProps) {
  const {INTERNAL_highlightStyle} = useTheme()
  const {badgeStyle, textColor} = useBadgeStyles({size, variant})
  // The board's rows are full of such badges, and the row around the icon would double their cost.
  const isIconAlone = !!iconLeft && !iconRight && !textStyle && !children && children !== 0
  return (
    <View testID={testID} style={[badgeStyle, style, INTERNAL_highlightStyle]} {...rest}>
      {title}
      {size === 'l' ? (
        <Typography font="BodyS" color="textHint">
          {children}
        </Typography>
      ) : isIconAlone ? (
        iconLeft
      ) : (
        <SmallTextRow
          font={FONTS[size][semibold ? 'semibold' : 'regular']}
          color={textColor}
          leading={iconLeft}
          trailing={iconRight}
          style={textStyle}
        >
          {children}
        </SmallTextRow>
      )}
    </View>
  )
}
