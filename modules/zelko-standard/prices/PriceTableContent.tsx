/*
 * Draws price groups as a column of accordions, one for each group, with a `PriceLine` for each
 * price inside. It holds no state of its own: whether a section starts open comes from the group's
 * `isExpanded`, and amounts pass through `prettyNumber` on their way to the line.
 */
import {prettyNumber} from '@vandro/utils'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Accordion} from './Accordion'
import {type PriceGroups, PriceLine} from './PriceLine'

/** A whole price list, one section for each service. */
export function PriceTableContent({
  priceGroups,
  containerStyle,
}: {
  /**
   * Group names serve as React keys, as do price names inside a group, so each has to be unique at
   * its own level.
   */
  priceGroups: PriceGroups
  containerStyle?: StyleProp<ViewStyle>
}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={[styles.list, containerStyle]}>
      {priceGroups.map(({pserviceName, isExpanded, prices}) => (
        <Accordion
          key={pserviceName}
          initialExpanded={!!isExpanded}
          header={<Typography font="HeadingS">{pserviceName}</Typography>}
          headerStyle={styles.header}
        >
          {prices.map(({name, price, priceSuffix}, index) => (
            <PriceLine
              key={name}
              name={name}
              amount={prettyNumber(price)}
              priceSuffix={priceSuffix}
              style={[styles.row, index < prices.length - 1 && styles.underlined]}
            />
          ))}
        </Accordion>
      ))}
    </View>
  )
}

/**
 * `underlined` separates neighbouring rows, so the last one goes without: of three prices, indexes
 * 0 and 1 get a border.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  list: {gap: spaces[5]},
  header: {alignItems: 'flex-start'},
  row: {paddingVertical: spaces[3]},
  underlined: {borderBottomWidth: 1, borderBottomColor: colors.borderSecondary},
}))
