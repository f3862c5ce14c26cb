import {memo} from 'react'
import {View} from 'react-native'
import type {SnippetBadge} from '~/entities/ke-orders-entity'
import {OrderBadgeIcon} from '~/entities/order'
import {Badge, createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ORDERS_BOARD_Z_INDEXES} from '~/shared/ui/uikit-rke/styles/boardLayers'
import {fadedWhen} from './fadedWhen'

const RING_WIDTH = 2

const layerOf = (place: number) => Math.max(ORDERS_BOARD_Z_INDEXES.snippetFirstBadge - place, 1)

interface Props {
  badges: SnippetBadge[]
  isViewed?: boolean | null
}

/** The first badge with its label, the others as icons that peep out from under it. */
export const SnippetBadges = memo(function SnippetBadges({badges, isViewed}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={fadedWhen(isViewed, styles.row)} testID="badges_view">
      {badges.map(({imageKey, label}, place) => (
        <Badge
          // biome-ignore lint/suspicious/noArrayIndexKey: a recycled row keeps its chips and only refills them
          key={place}
          size="m"
          iconLeft={<OrderBadgeIcon imageKey={imageKey} />}
          style={[styles.ringed, place > 0 ? styles.tucked : styles.labelled, {zIndex: layerOf(place)}]}
        >
          {place === 0 && label}
        </Badge>
      ))}
    </View>
  )
})

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  row: {flexDirection: 'row', marginTop: spaces[2], marginLeft: -RING_WIDTH},
  ringed: {
    minHeight: spaces[8] + 2 * RING_WIDTH,
    borderWidth: RING_WIDTH,
    borderColor: colors.g100,
    borderRadius: 13,
  },
  labelled: {flexShrink: 1},
  tucked: {marginLeft: -spaces[2]},
}))
