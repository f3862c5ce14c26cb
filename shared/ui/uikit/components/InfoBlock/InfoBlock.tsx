/*
 * Draws a row with an optional icon, a column of title, body and action, and an optional close
 * button. The variant and the inverted flag together pick the colours of the block and the icon,
 * while the texts keep theirs. The caller's style is applied last and can override the block's
 * own.
 */
import {cloneElement, isValidElement, type PropsWithChildren, type ReactNode} from 'react'
import {type StyleProp, Text, View, type ViewStyle} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Icon24XClose} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {isPlainText} from '../../utils/isPlainText'

/**
 * The accent colours the icon of an inverted block and is unused otherwise: a plain "error" has a
 * tinted background and a textPrimary icon, an inverted one backgroundPrimary and an icon in the
 * error colour. The names must be keys of the theme's colours; "as const" keeps them literal, so
 * that the compiler can check it.
 */
const VARIANTS = {
  default: {tint: 'backgroundSecondary', accent: 'textPrimary'},
  error: {tint: 'errorBackground', accent: 'error'},
  success: {tint: 'successBackground', accent: 'success'},
  warning: {tint: 'warningBackground', accent: 'warning'},
} as const

export interface InfoBlockProps extends PropsWithChildren {
  title?: string
  variant?: keyof typeof VARIANTS
  /** A white block with a coloured icon, in place of a tinted block with a dark one. */
  inverted?: boolean
  /** Gets its `color` from the block. */
  icon?: ReactNode
  action?: ReactNode
  onClose?(): void
  style?: StyleProp<ViewStyle>
}

/** A notice. */
export function InfoBlock({
  title,
  variant = 'default',
  inverted,
  icon,
  action,
  onClose,
  style,
  children,
}: InfoBlockProps) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  const {tint, accent} = VARIANTS[variant]
  // The icon is cloned to receive its colour, which replaces one it already had; anything that
  // isn't an element, such as a string, is left out. Plain text is wrapped because React Native
  // needs strings inside Text, while other children bring their own styling. The double negation
  // keeps an empty title from being rendered as a bare string.
  return (
    <View style={[styles.block, {backgroundColor: colors[inverted ? 'backgroundPrimary' : tint]}, style]}>
      {isValidElement<{color?: string}>(icon) && (
        <View style={styles.icon}>
          {cloneElement(icon, {color: colors[inverted ? accent : 'textPrimary']})}
        </View>
      )}
      <View style={styles.content}>
        {!!title && <Text style={styles.title}>{title}</Text>}
        {isPlainText(children) ? <Text style={styles.body}>{children}</Text> : children}
        {!!action && <View style={styles.action}>{action}</View>}
      </View>
      {onClose && (
        <TouchableOpacity accessibilityLabel="Закрыть" style={styles.close} onPress={onClose}>
          <Icon24XClose />
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The content takes the width that is left, which pushes the close button to the far end. The
 * action is aligned to the start so that it isn't stretched across the column.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  block: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    padding: theme.spaces[2],
    borderRadius: theme.radii.m,
    ...theme.INTERNAL_highlightStyle,
  },
  icon: {padding: theme.spaces[1], paddingTop: 6},
  content: {flex: 1, padding: theme.spaces[2]},
  title: {...theme.fonts.titleM, color: theme.colors.textPrimary, marginBottom: 2},
  body: {...theme.fonts.bodyM, color: theme.colors.textPrimary},
  action: {marginTop: theme.spaces[2], alignSelf: 'flex-start'},
  close: {padding: theme.spaces[1]},
}))
