/*
 * Draws a value on a coloured disc inside an optional white ring, or a picture in place of both.
 * The ring is no border: the outer view is white and the disc lies over it, inset by the ring's
 * width. The value stays in the flow and sets the width, while the disc stretches behind it.
 */
import type {ComponentProps} from 'react'
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {COLORS} from '../colors/COLORS'
import {Typography} from '../styles/Typography'
import {Text} from '../text/Text'

export const BADGE_SIZE_ENUM = {
  tiny: 'tiny',
  xs: 'xs',
  small: 'small',
  medium: 'medium',
  large: 'large',
} as const

/**
 * `height` is also the least width, so a short value gives a circle and a longer one a pill.
 */
const SIZES = {
  tiny: {height: 8, radius: 8, textPadding: 0},
  xs: {height: 10, radius: 8, textPadding: 0},
  small: {height: 16, radius: 8, textPadding: 4},
  medium: {height: 20, radius: 10, textPadding: 4},
  large: {height: 24, radius: 12, textPadding: 4},
}
const SQUARE_BORDER_RADIUS = 6

interface Props {
  /** Any other looks like "medium". */
  size?: keyof typeof BADGE_SIZE_ENUM
  /**
   * The ring's white is painted only for a truthy value: with 0 the digit is drawn, but the ring
   * stays clear.
   */
  badgeValue?: string | number
  /** Drawn in place of the disc and the value. */
  badgeIcon?: ImageSourcePropType
  backgroundColor?: string
  textColor?: string
  withBorder?: boolean
  /**
   * Takes its room from inside the badge, whose height stays the same. Without `withBorder` it
   * counts for nothing.
   */
  borderWidth?: number
  isSquare?: boolean
  /** Lets `styles` hold animated values. */
  animated?: boolean
  /**
   * They come before the ring's padding and the square's corners, so they can't change `padding`,
   * nor `borderRadius` when `isSquare` is set.
   */
  styles?: ComponentProps<typeof Animated.View>['style']
  contentStyles?: StyleProp<ViewStyle>
}

/** A counter on an icon. */
export function Badge({
  size = 'medium',
  badgeValue,
  badgeIcon,
  backgroundColor = COLORS.error500,
  textColor = COLORS.g100,
  withBorder = true,
  borderWidth = 1,
  isSquare,
  animated,
  styles,
  contentStyles,
}: Props) {
  // The fallback serves values from outside the type, which would otherwise break the
  // destructuring.
  const {height, radius, textPadding} = SIZES[size] ?? SIZES.medium
  const ring = withBorder ? borderWidth : 0
  // The disc is lower than the badge by a ring on both sides, so its radius shrinks too: medium
  // with a ring of 1 gives 20 / 2 - 1 = 9 for a disc 18 high.
  const discRadius = isSquare ? SQUARE_BORDER_RADIUS : height / 2 - ring
  // The cast lets one piece of JSX serve both views. It also means that TypeScript accepts
  // animated values in `styles` without `animated`, though a plain View can't follow them.
  const Outer = (animated ? Animated.View : View) as typeof Animated.View

  return (
    <Outer
      style={[
        badgeStyles.badge,
        {minWidth: height, height, borderRadius: radius},
        styles,
        Boolean(badgeValue) && badgeStyles.borderBackground,
        isSquare && badgeStyles.square,
        {padding: ring},
      ]}
    >
      {badgeIcon ? (
        <Image source={badgeIcon} style={badgeStyles.icon} />
      ) : (
        <>
          <View
            style={[
              badgeStyles.disc,
              {inset: ring, borderRadius: discRadius, backgroundColor},
              contentStyles,
            ]}
          />
          <Text style={[badgeStyles.text, {paddingHorizontal: textPadding, color: textColor}]}>
            {badgeValue}
          </Text>
        </>
      )}
    </Outer>
  )
}

/**
 * The icon has the medium height, 20, at any `size`; in a smaller badge `overflow` cuts it off.
 */
const badgeStyles = StyleSheet.create({
  badge: {alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
  borderBackground: {backgroundColor: 'white'},
  square: {borderRadius: SQUARE_BORDER_RADIUS},
  disc: {position: 'absolute'},
  text: {...Typography.caption.m.regular, textAlign: 'center'},
  icon: {width: SIZES.medium.height, height: SIZES.medium.height},
})
