/*
 * Draws the decline side of an actions bar: a text button when there is a title, otherwise an icon
 * that can be pressed, otherwise nothing. Both forms share one test ID and one press handler.
 */
import {Image, type ImageSourcePropType, type ImageStyle, type StyleProp, type ViewStyle} from 'react-native'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {NativeButton, NativeButtonSize} from '../buttons/NativeButton'
import {NativeTouchable} from '../touchables/NativeTouchable'
import {actionsBarStyles} from './actionsBarStyles'

const DECLINE_BUTTON_LOCATOR = 'declineTestID'

export interface DeclineConfig {
  title?: string
  /** Drawn when there is no title. */
  icon?: ImageSourcePropType
  /** What a screen reader says for the icon. */
  iconLabel?: string
  iconStyle?: StyleProp<ImageStyle>
  onClick?: () => void
  /**
   * Affects only the button with a title; the icon keeps its fixed 48 by 42.
   */
  size?: NativeButtonSize
  style?: StyleProp<ViewStyle>
}

export function DeclineButton({
  title,
  icon,
  iconLabel = 'Не подходит',
  iconStyle,
  onClick,
  size,
  style,
}: DeclineConfig) {
  const styles = useStyleSheet(actionsBarStyles)
  // An empty title counts as none and falls through to the icon.
  if (title) {
    return (
      <NativeButton
        style={[styles.declineButton, size === NativeButtonSize.LARGE && styles.large, style]}
        labelStyle={styles.declineLabel}
        text={title}
        testID={DECLINE_BUTTON_LOCATOR}
        accessibilityLabel={title}
        onPress={onClick}
      />
    )
  }
  // ActionsBar goes by the presence of the config, so the accept button keeps its two-button
  // layout even then.
  if (!icon) return null
  return (
    <NativeTouchable
      style={[styles.declineIconButton, style]}
      testID={DECLINE_BUTTON_LOCATOR}
      accessibilityLabel={iconLabel}
      onPress={onClick}
    >
      <Image source={icon} style={iconStyle} />
    </NativeTouchable>
  )
}
