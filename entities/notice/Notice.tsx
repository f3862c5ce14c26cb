/*
 * Draws a tinted panel with an optional icon, a plain message, a composed text and a link. The
 * notice's type picks one entry from a colour table, and that entry tints the background, the
 * icon, the link and, for errors, both texts. A press on the link runs the caller's handler and
 * then opens the link's targets, while links inside the composed text go straight to the deep-link
 * handler.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {openUrl} from '@vandro/rke-navigation'
import {Image, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {handleDeepLink} from '~/entities/deep-links'
import {CompoundText, type CompoundTextPart, R, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

const LOOKS: Record<string, {background: string; accent: string; message?: string}> = {
  info: {background: COLORS.g200, accent: COLORS.g500},
  warning: {background: COLORS.warning100, accent: COLORS.g500},
  error: {background: COLORS.error100, accent: COLORS.error500, message: COLORS.error500},
}

interface Props {
  message?: string
  /** @unreached */
  text?: CompoundTextPart[]
  /** "info", "warning" or "error"; the server may send others, which have no colours. */
  type?: string
  link?: {
    label: string
    /** @unreached */
    url?: string
    /** @unreached */
    deeplink?: string
    onClickHandler?(): void
  }
  linkTestID?: string
  hideIcon?: boolean
  style?: StyleProp<ViewStyle>
}

export function Notice({message, text, type = 'info', link, linkTestID, hideIcon, style}: Props) {
  const dispatch = useAppDispatch()
  // The default covers only an absent type. An unlisted one such as "success" gives undefined
  // here, so each `look?.` below must stay, or the render would throw.
  const look = LOOKS[type]

  function followLink() {
    // The three steps are not alternatives: a link with a handler and a `url` runs both, in this
    // order. The handler isn't awaited, and if it throws, nothing is opened.
    link?.onClickHandler?.()
    if (link?.url) void openUrl(link.url, link.label, false)
    if (link?.deeplink) void dispatch(handleDeepLink(link.deeplink))
  }

  return (
    <View testID="notice" style={[styles.notice, {backgroundColor: look?.background}, style]}>
      {!hideIcon && (
        <Image
          source={R.images.icOrderAdditionalInfo}
          tintColor={look?.accent}
          resizeMode="contain"
          style={styles.icon}
        />
      )}
      <View style={styles.texts}>
        {!!message && <Text textColor={look?.message}>{message}</Text>}
        {text && (
          <CompoundText
            parts={text}
            textStyle={!!look?.message && {color: look.message}}
            onLinkPress={({href}) => void dispatch(handleDeepLink(href, true))}
          />
        )}
        {link && (
          <Text bold testID={linkTestID} textColor={look?.accent} style={styles.link} onPress={followLink}>
            {link.label}
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  notice: {flexDirection: 'row', gap: 8, padding: 12, borderRadius: 8},
  icon: {width: 24, height: 24},
  texts: {flexShrink: 1, justifyContent: 'center'},
  link: {marginTop: 4},
})
