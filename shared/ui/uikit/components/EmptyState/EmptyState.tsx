/*
 * Stacks an image, a title, a subtitle and buttons in a centred block, in that order. Each part is
 * optional and leaves no gap when it is absent.
 */
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import type {ColorName} from '../../tokens/colors'
import {Typography} from '../Typography/Typography'

export interface EmptyStateProps {
  image?: ReactNode
  title?: ReactNode
  titleColor?: ColorName
  subtitle?: ReactNode
  buttons?: ReactNode
  /**
   * Without it the padding and the rounded corners stay; just the fill goes.
   */
  withBackground?: boolean
  style?: StyleProp<ViewStyle>
}

/** What an empty list shows. */
export function EmptyState({
  image,
  title,
  titleColor = 'textPrimary',
  subtitle,
  buttons,
  withBackground = true,
  style,
}: EmptyStateProps) {
  const styles = useStyleSheet(styleSheet)
  // The `!!` matters: a part equal to 0 would otherwise be rendered as bare text inside a `View`,
  // which React Native does not allow.
  return (
    <View style={[styles.block, withBackground && styles.background, style]}>
      {!!image && <View style={styles.image}>{image}</View>}
      {!!title && (
        <Typography font="HeadingS" color={titleColor} style={styles.text}>
          {title}
        </Typography>
      )}
      {!!subtitle && (
        <Typography color="textSecondary" style={styles.text}>
          {subtitle}
        </Typography>
      )}
      {!!buttons && <View style={styles.buttons}>{buttons}</View>}
    </View>
  )
}

/**
 * The margins add to the gap, so an image stands `spaces[2]` plus `spaces[4]` above the title. The
 * buttons need the full width, as the block would otherwise centre them at their own.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spaces[2],
    padding: theme.spaces[6],
    borderRadius: theme.radii.xxl,
    ...theme.INTERNAL_highlightStyle,
  },
  background: {backgroundColor: theme.colors.backgroundPrimary},
  image: {marginBottom: theme.spaces[4]},
  text: {textAlign: 'center'},
  buttons: {width: '100%', marginTop: theme.spaces[4]},
}))
