/*
 * Draws a title over a small diagram of used bids, with an optional description to its right. The
 * numbers, texts and outer style come from the caller, and nothing is fetched or stored here. The
 * inBanner flag adapts the layout to its host: it picks the title margin and lets a button to the
 * order list appear under the description.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {ProfileStatsDiagram, ProfileStatsDiagramSize} from '~/shared/ui/uikit-rke'

interface Props {
  title: string
  currentBidCount: number
  maxBidCount: number
  /**
   * Null, undefined and an empty string all drop the whole right column, and the banner's button
   * goes with it.
   */
  description?: string | null
  style?: StyleProp<ViewStyle>
  inBanner?: boolean
}

/** How many of a newcomer's bids are used. */
export function BidCounter({
  title,
  currentBidCount,
  maxBidCount,
  description,
  style,
  inBanner = false,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID="bid_counter" style={[styles.container, style]}>
      <Typography font="HeadingXS" style={inBanner ? styles.bannerTitle : styles.sheetTitle}>
        {title}
      </Typography>
      <View style={styles.row}>
        <ProfileStatsDiagram
          type="ZAYAVKA_COUNT"
          level={currentBidCount}
          size={ProfileStatsDiagramSize.SMALL}
          text={`${currentBidCount} из ${maxBidCount}`}
        />
        {description ? (
          <View style={styles.column}>
            <Typography font="BodyMCompact">{description}</Typography>
            {inBanner && (
              <Button variant="secondary" size="s" onPress={() => rkeNavigation.goTo(NAVIGATION.OrdersList)}>
                Найти заказ
              </Button>
            )}
          </View>
        ) : null}
      </View>
    </View>
  )
}

/**
 * With flex: 1 the column takes the rest of the row; without a column the diagram stands alone in
 * the centre.
 */
const styleSheet = createStyleSheet(({theme: {spaces, radii}}) => ({
  container: {borderRadius: radii.xl, gap: spaces[3]},
  bannerTitle: {marginHorizontal: spaces[1]},
  sheetTitle: {marginHorizontal: spaces[2]},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spaces[4]},
  column: {flex: 1, alignItems: 'flex-start', gap: spaces[2]},
}))
