/*
 * Turns a list of badge data into a row of medium badges, each with its icon on the left, that
 * wraps onto further lines; an empty list leaves an empty row.
 */
import {StyleSheet, View} from 'react-native'
import {type ClientBadge, OrderBadgeIcon} from '~/entities/order'
import {Badge} from '~/shared/ui/uikit'

export function ClientMotivationBadges({badges}: {badges: ClientBadge[]}) {
  return (
    <View style={styles.row}>
      {badges.map(({label, imageKey}, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two badges may have one label.
        <Badge key={`${label}${index}`} size="m" iconLeft={<OrderBadgeIcon imageKey={imageKey} />}>
          {label}
        </Badge>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', flexWrap: 'wrap', gap: 4}})
