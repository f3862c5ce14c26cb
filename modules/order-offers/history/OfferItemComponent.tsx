/*
 * Draws one offer of the history as a card that can be tapped: the status in the colour that the
 * data names, then the subject with a payment icon and a price, then a line joined from the parts
 * of the description. It keeps no state of its own. A tap hands the offer's deeplink to the
 * caller, which decides how to open it.
 */
import {View} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16CardPlus, Icon16Clock, Icon16Snowflake, type SizedIcon} from '~/shared/ui/uikit/icons'
import {useColorNamed} from '../useColorNamed'
import type {offersOf} from './escrowReports'

/**
 * Keyed by unknown, so that whatever the data holds, undefined included, can be looked up without
 * a cast. A name that is not listed gives undefined, and the row then leaves the icon out.
 */
const PAYMENT_ICONS = new Map<unknown, SizedIcon>([
  ['CLOCK', Icon16Clock],
  ['PLUS', Icon16CardPlus],
  ['SNOWFLAKE', Icon16Snowflake],
])

interface Props {
  item: ReturnType<typeof offersOf>[number]
  onPress(deeplink: string | null | undefined): void
}

export function OfferItemComponent({
  item: {status, subject, paymentInfo, description, deeplink},
  onPress,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const colorNamed = useColorNamed()
  // With || an empty name falls back to G500 too, not just a missing one.
  const colorOf = (name?: string | null) => colorNamed(name || 'G500')
  const PaymentIcon = PAYMENT_ICONS.get(paymentInfo?.icon)
  // A part without text gives its symbol instead: {text: '500'} and {symbol: '₽'} are shown as
  // "500 ₽".
  const parts = description?.map(
    (part: {text?: string | null; symbol?: string | null}) => part.text ?? part.symbol,
  )
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      style={styles.card}
      onPress={() => onPress(deeplink)}
    >
      <Typography font="HeadingXS" color="inherit" style={{color: colorOf(status?.color)}}>
        {status?.title}
      </Typography>
      <View style={styles.row}>
        <Typography font="HeadingXS" style={styles.subject}>
          {subject}
        </Typography>
        {!!PaymentIcon && <PaymentIcon color={colorOf(paymentInfo?.iconColor)} />}
        <Typography font="HeadingXS" color="g400">
          {paymentInfo?.priceInTextFormat}
        </Typography>
      </View>
      <Typography font="BodyMCompact" color="g400">
        {parts?.join(' ')}
      </Typography>
    </TouchableOpacity>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {gap: spaces[1], padding: spaces[4], borderRadius: radii.l, backgroundColor: colors.g100},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[1]},
  subject: {flex: 1, marginRight: spaces[2]},
}))
