/*
 * Draws a static banner: a blurred background, an optional success icon, the title and an optional
 * link. It keeps no state and has no timer, so whoever renders it decides when it appears and
 * goes; `TimeoutSnackbar` does so by wrapping it.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {TextActionWithLoader} from '~/shared/ui/uikit/components/TextAction/TextActionWithLoader'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Icon} from '~/shared/ui/uikit/icons'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {BlurIOS} from '../layout/BlurIOS'
import {ACTION_BANNER_BUTTON_LOCATOR, snackbarStylesheet} from './snackbarStylesheet'

export interface SnackbarProps {
  title?: string
  /** The link is drawn when it has both a title and a callback. */
  actionTitle?: string
  /**
   * Without this the action title isn't drawn at all, so there is no link that does nothing.
   */
  onActionPress?: () => void
  /**
   * Passed on to the link, so it has no effect where no link is drawn.
   */
  isLoading?: boolean
  showSuccessIcon?: boolean
  /**
   * Applied to the outer container, not to the banner with the blur inside it.
   */
  style?: StyleProp<ViewStyle>
}

export function Snackbar({
  title,
  actionTitle,
  onActionPress,
  isLoading = false,
  showSuccessIcon,
  style,
}: SnackbarProps) {
  // The icon takes its colour as a prop, so the theme is read here besides the stylesheet.
  const {colors} = useTheme()
  const styles = useStyleSheet(snackbarStylesheet)
  return (
    <View style={[styles.container, style]}>
      <View testID="snackbar" style={styles.banner}>
        <BlurIOS blurType="dark" style={styles.blurBanner} />
        {showSuccessIcon && (
          <Icon name="checkCircle" size={24} color={colors.g100} style={styles.successIcon} />
        )}
        <View style={styles.fadingTextContainer}>
          <Typography color="g100">{title}</Typography>
          {actionTitle && onActionPress ? (
            <TextActionWithLoader
              variant="link"
              style={styles.horizontalAction}
              loading={isLoading}
              testID={ACTION_BANNER_BUTTON_LOCATOR}
              onPress={onActionPress}
            >
              {actionTitle}
            </TextActionWithLoader>
          ) : null}
        </View>
      </View>
    </View>
  )
}
