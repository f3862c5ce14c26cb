/*
 * Draws a small bordered badge with a bonus amount and its icon.
 */
import {StyleSheet, Text, View} from 'react-native'
import {Drawing} from '../../pictures/Drawing'
import {Typography} from '../../styles/Typography'
import {Tokens} from '../../tokens/Tokens'

/** Keeps its place without an amount, so that rows line up. */
export function Bonus({amount}: {amount?: number | null}) {
  // Null, undefined and 0 all hide the badge through opacity, which leaves its box in the layout.
  // The 0 put in for a missing amount gives that box a line of text, and `aria-hidden` keeps the
  // unseen number from screen readers.
  return (
    <View aria-hidden={!amount} style={[styles.badge, !amount && styles.invisible]}>
      <Text style={styles.amount}>{amount ?? 0}</Text>
      <Drawing name="bonus" size={12} color={Tokens.color.success500} />
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 1,
    paddingHorizontal: 3,
    borderWidth: 1,
    borderColor: Tokens.color.success300,
    borderRadius: 4,
  },
  invisible: {opacity: 0},
  amount: {...Typography.caption.m.medium, color: Tokens.color.success500, marginRight: 4},
})
