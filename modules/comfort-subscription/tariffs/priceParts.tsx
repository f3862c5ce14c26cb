/*
 * Draws the discount badge and the struck-through former price used beside tariff prices.
 */
import {StyleSheet, View} from 'react-native'
import {TOKENS, Typography, type TypographyProps} from '~/shared/ui/uikit'

export function PeriodSaleBadge({label}: {label: string}) {
  return (
    <View style={styles.badge}>
      <Typography>{label}</Typography>
    </View>
  )
}

/** The price before a discount. */
export const FormerPrice = (props: Pick<TypographyProps, 'font' | 'children'>) => (
  <Typography color="g400" {...props} style={styles.former} />
)

/**
 * These tokens and the styles below are read when a component renders, after the module has
 * loaded, so they may stand below the components.
 */
const {colors, radius, spaces} = TOKENS

const styles = StyleSheet.create({
  badge: {paddingHorizontal: spaces.m[2], borderRadius: radius.xs, backgroundColor: colors.success300},
  former: {textDecorationLine: 'line-through'},
})
