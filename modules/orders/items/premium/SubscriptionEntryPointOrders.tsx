/*
 * Draws a block of texts, an optional diamond and a button, all filled from the data that its
 * owner passes in. PremiumOffer around it reports the first view, while the button reports the
 * click and then hands the specialty ids to the owner. Both reports take the same `fromPage`, so
 * views and clicks of one place can be matched.
 */
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import type {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import {View} from 'react-native'
import {Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {BOARD_ITEMS_MARGIN} from '../../snippet/body/layout'
import {Diamond} from './Diamond'
import {PremiumOffer} from './PremiumOffer'

interface Props {
  data: {
    title?: string | null
    description?: string | null
    button?: string | null
    spec_ids: number[]
    with_diamond: boolean
  }
  fromPage: PremiumSubsSource
  /** Of the order on whose card the block stands. */
  orderId?: string
  /**
   * Adds the gap to the next item below the block. Left out, the style entry is undefined and the
   * block ends without a margin.
   */
  withMargin?: boolean
  onPress(specialtyIds: number[], fromPage: PremiumSubsSource): void
}

/** The dark block that offers premium access to orders. */
export function SubscriptionEntryPointOrders({data, fromPage, orderId, withMargin, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)

  function open() {
    // The click alone names the order; the report of the first view carries just the page.
    PremiumSubscriptionAnalytics.premiumEntryPointClick({from_page: fromPage, order_id: orderId})
    // The ids are passed on as they came, so an empty list reaches the owner too.
    onPress(data.spec_ids, fromPage)
  }

  return (
    <PremiumOffer fromPage={fromPage} style={[styles.block, withMargin && styles.margin]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Typography font="HeadingS" color="textInvertedPrimary">
            {data.title}
          </Typography>
          <Typography font="BodyMCompact" color="textInvertedPrimary">
            {data.description}
          </Typography>
        </View>
        {data.with_diamond && <Diamond />}
      </View>
      <Button variant="tertiary" size="s" onPress={open}>
        <Typography font="HeadingXXS">{data.button}</Typography>
      </Button>
    </PremiumOffer>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  block: {gap: spaces[4], padding: spaces[4], borderRadius: radii.l, backgroundColor: colors.g500},
  margin: {marginBottom: BOARD_ITEMS_MARGIN},
  row: {flexDirection: 'row', gap: spaces[3]},
  texts: {flex: 1, gap: spaces[2]},
}))
