/*
 * Draws one message of the tariff screen as a coloured card: an icon, a title, a text with links
 * and, where the message has them, a button and a large number. Colour and icon are looked up by
 * the server's codes. A press on the button goes to the parent, which holds the list of orders.
 */
import type {KeProfileStatsMessage} from '@vandro/network/schema.generated'
import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'
import {Icon24AlertTriangle, Icon24Lock, Icon24MessageChat} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {TextWithLinks} from './TextWithLinks'

/**
 * A type that is not listed here gives undefined, and the card is drawn without a background.
 */
const BACKGROUNDS = new Map([
  ['MESSAGE_TYPE_GRAY', Tokens.color.g200],
  ['MESSAGE_TYPE_YELLOW', Tokens.color.warning100],
])

const ICONS = new Map([
  ['ICON_LOCK', Icon24Lock],
  ['ICON_WARNING', Icon24AlertTriangle],
  ['ICON_MESSENGER', Icon24MessageChat],
])

/**
 * "as const" keeps 'g500' a literal, which a prop that takes the names of colours needs.
 */
const TEXT = {color: 'g500', disableAdaptive: true} as const

interface Props {
  message: KeProfileStatsMessage
  onShowOrdersPress(): void
}

export function ProfileStatsMessage({message, onShowOrdersPress}: Props) {
  const {type, icon, responseLimit, title, description, showOrdersButtonText} = message
  // An unlisted code gives no picture, yet its 28 wide column stays. Without any code the column
  // goes too. The number at the card's end is tested by type, so that a limit of 0 is still shown.
  const Picture = ICONS.get(icon ?? '')
  return (
    <View testID="profile_stats_message" style={[styles.card, {backgroundColor: BACKGROUNDS.get(type)}]}>
      {!!icon && <View style={styles.icon}>{Picture && <Picture color={Tokens.color.g500} />}</View>}
      <View style={styles.texts}>
        <Typography {...TEXT} font="BodyMCompactSemiBold">
          {title}
        </Typography>
        <TextWithLinks {...TEXT} fragments={description} />
        {!!showOrdersButtonText && (
          <NativeTouchable accessibilityRole="button" onPress={onShowOrdersPress}>
            <Typography {...TEXT} font="HeadingXXS">
              {showOrdersButtonText}
            </Typography>
          </NativeTouchable>
        )}
      </View>
      {typeof responseLimit === 'number' && (
        <Typography {...TEXT} font="HeadingXL" style={styles.limit}>
          {responseLimit}
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {flexDirection: 'row', marginBottom: 8, padding: 8, borderRadius: 12},
  icon: {width: 28, alignItems: 'flex-end', paddingTop: 6},
  texts: {flex: 1, gap: 2, padding: 8},
  limit: {alignSelf: 'center', paddingHorizontal: 8},
})
