/*
 * Draws the notice that new offers from clients are turned off, in a stronger colour with wider
 * margins on a screen and in a paler one on an overview card. It changes no setting itself: the
 * button is there only when the caller passes a handler.
 */
import {NBSP} from '@vandro/utils'
import {View} from 'react-native'
import {createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24NotificationOff} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'

interface Props {
  /** On the overview's card. */
  summaryMode?: boolean
  /**
   * The detail screen uses it to scroll down to the switch, not to turn offers on. The overview's
   * card leaves it out, as the card is already a touchable that opens the detail screen.
   */
  onActionPress?(): void
}

export function ProfileStatsDisabledResponsesAlert({summaryMode, onActionPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={[styles.panel, summaryMode ? styles.onCard : styles.onScreen]}>
      <View style={styles.icon}>
        <Icon24NotificationOff color={TOKENS.colors.g500} />
      </View>
      <View style={styles.texts}>
        <Typography font="BodyMCompact" color="g500">
          {`Вы отключили новые предложения от${NBSP}клиентов`}
        </Typography>
        {onActionPress && (
          <NativeTouchable accessibilityRole="button" onPress={onActionPress}>
            <Typography font="BodyMCompactSemiBold">Включить</Typography>
          </NativeTouchable>
        )}
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  panel: {flexDirection: 'row', padding: spaces[2], borderRadius: radii.s},
  onScreen: {marginHorizontal: spaces[4], marginBottom: spaces[3], backgroundColor: colors.warning300},
  onCard: {marginHorizontal: spaces[2], marginBottom: spaces[2], backgroundColor: colors.warning100},
  icon: {width: 32, height: 34, alignItems: 'center', justifyContent: 'center'},
  texts: {flex: 1, alignItems: 'flex-start', gap: spaces[2], padding: spaces[2]},
}))
