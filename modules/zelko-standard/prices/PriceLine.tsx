/*
 * Draws the rows of a price table. `PriceGroup` puts a title over its prices, `Price` formats one
 * name and number, and `PriceLine` lays out what it is given unchanged, so a caller with a ready
 * text can use it directly.
 */
import {NBSP, prettyNumber, upperFirst} from '@vandro/utils'
import {type StyleProp, Text, View, type ViewStyle} from 'react-native'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import type {MvpWizardPriceTableFragment} from './prices.generated'

/**
 * The list with its null taken off, so that `PriceGroups[number]` can name one group.
 */
export type PriceGroups = NonNullable<MvpWizardPriceTableFragment['priceGroups']>

interface LineProps {
  name: string
  /** As it is to be written. */
  amount: string | number
  priceSuffix?: string | null
  bolded?: boolean
  style?: StyleProp<ViewStyle>
}

/** A service at the left, its price at the right. */
export function PriceLine({name, amount, priceSuffix, bolded, style}: LineProps) {
  const styles = useStyleSheet(styleSheet)
  // One choice for both the name and the amount; the suffix is nested in the amount and changes
  // only the color.
  const font = bolded ? styles.bold : styles.plain
  return (
    <View style={[styles.line, style]}>
      <Text style={[font, styles.name]}>{name}</Text>
      <Text style={font}>
        {amount}
        {!!priceSuffix && <Text style={styles.suffix}>{NBSP + priceSuffix}</Text>}
      </Text>
    </View>
  )
}

export function Price({name, price, ...props}: Omit<LineProps, 'amount'> & {price: string | number}) {
  return <PriceLine {...props} name={upperFirst(name)} amount={prettyNumber(price)} />
}

/**
 * Rows are keyed by name, so the names within one group need to differ.
 */
export function PriceGroup({title, prices}: {title: string; prices: PriceGroups[number]['prices']}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.group}>
      <Text style={styles.bold}>{upperFirst(title)}</Text>
      {prices.map(row => (
        <Price key={row.name} {...row} />
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, fonts, spaces}}) => ({
  group: {gap: spaces[2]},
  line: {flexDirection: 'row', gap: spaces[4]},
  name: {flex: 1},
  plain: {...fonts.bodyM, color: colors.textPrimary},
  bold: {...fonts.titleM, color: colors.textPrimary},
  suffix: {color: colors.textSecondary},
}))
