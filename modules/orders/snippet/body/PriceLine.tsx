import {BULL, NBSP} from '@vandro/ke-common/constants/characters'
import {StyleSheet, View} from 'react-native'
import type {SnippetPrice} from '~/entities/ke-orders-entity'
import {getSnippetPriceString} from '~/entities/ke-orders-entity'
import {Typography} from '~/shared/ui/uikit'
import {Icon16GiftSolid} from '~/shared/ui/uikit/icons'
import {Mark} from './Mark'

export interface Prices {
  /** No query of the board asks for the bonus: it is shown where another source fills it. */
  price?: (SnippetPrice & {bonus?: string | null}) | null
  secondPrice?: SnippetPrice | null
}

export function PriceLine({price, secondPrice}: Prices) {
  if (!price?.value) return null

  const prices = (
    <Typography font="BodyMCompactSemiBold" style={styles.prices} testID="price_text_view">
      {getSnippetPriceString(price)}
      {!!secondPrice?.value && (
        <>
          {`${NBSP}${BULL} `}
          <Typography font="inherit" color="g400">
            {getSnippetPriceString(secondPrice)}
          </Typography>
        </>
      )}
    </Typography>
  )
  if (!price.bonus) return prices

  return (
    <View style={styles.line}>
      {prices}
      <Typography font="BodyMCompactSemiBold" color="success500" style={styles.bonus}>
        {`+${price.bonus}`}
      </Typography>
      <Mark icon={Icon16GiftSolid} color="success500" />
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center'},
  prices: {flexShrink: 1},
  bonus: {marginLeft: 4, marginRight: 3},
})
