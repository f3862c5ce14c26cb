/*
 * Builds a badge's box style from its size and its button variant.
 */
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {type ButtonVariant, getStyleByVariant} from '../Button/getStyleByVariant'

export type BadgeSize = 's' | 'm' | 'l'

export function useBadgeStyles({size, variant}: {size: BadgeSize; variant: ButtonVariant}) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  const {backgroundColor, textColor} = getStyleByVariant(variant)
  // The size doubles as the key of a style, so a new `BadgeSize` needs an entry of the same name
  // below. The background token is resolved to a colour here, while `textColor` goes out as the
  // variant gave it.
  return {badgeStyle: [styles.badge, styles[size], {backgroundColor: colors[backgroundColor]}], textColor}
}

const styleSheet = createStyleSheet(({theme}) => ({
  badge: {alignItems: 'center', paddingHorizontal: theme.spaces[2]},
  s: {minHeight: 24, borderRadius: theme.radii.xs, justifyContent: 'center'},
  m: {minHeight: 32, borderRadius: theme.radii.s, justifyContent: 'center'},
  l: {minHeight: 84, borderRadius: theme.radii.m, paddingTop: theme.spaces[3]},
}))
