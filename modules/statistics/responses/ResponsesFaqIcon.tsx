/*
 * Draws a help button that opens the article on offers, on the help site named by the build
 * settings.
 */
import {DomainEnum, logger} from '@vandro/ke-logger'
import {getOrigins} from '@vandro/network/config/buildSettings'
import {openLink} from '@vandro/utils-rn'
import {StyleSheet} from 'react-native'
import {Icon24Help} from '~/shared/ui/uikit/icons'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

/**
 * Built once, when the module is first imported, so the build settings must be readable by then.
 */
const RESPONSES_FAQ_LINK = `${getOrigins().helpSite}/ru/articles/9167479-раздел-работа-с-предложениями-в-моей-статистике`

/**
 * The rejection is caught here because a press handler's promise is awaited by nobody; a failure
 * is logged and the user sees no message.
 */
const openArticle = () =>
  openLink(RESPONSES_FAQ_LINK).catch(error =>
    logger.error({error, tags: [DomainEnum.KE_PROFILE_STATS]}, 'Failed to open the help article on offers'),
  )

/** Stands in the header, so it comes with the routes and not with the screen's code. */
export function ResponsesFaqIcon() {
  return (
    <NativeTouchable
      accessibilityRole="button"
      accessibilityLabel="Справка"
      style={styles.button}
      onPress={openArticle}
    >
      <Icon24Help color={TOKENS.colors.g400} />
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({button: {width: 24, height: 24, margin: 8}})
