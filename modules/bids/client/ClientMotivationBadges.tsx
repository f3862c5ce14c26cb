import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {ClientBadge} from '~/entities/order'
import {BADGE_MARKS, UNKNOWN_BADGE_MARK} from '~/modules/orders'
import {Badge, useTheme} from '~/shared/ui/uikit'

export function ClientMotivationBadges({
  badges,
  style,
}: {
  badges?: ClientBadge[]
  style?: StyleProp<ViewStyle>
}) {
  const {colors} = useTheme()
  return (
    <View style={[styles.row, style]}>
      {badges?.map(({label, imageKey = ''}, index) => {
        const {icon: Icon, color} = BADGE_MARKS[imageKey] ?? UNKNOWN_BADGE_MARK
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two badges may have one label.
          <Badge key={`${label}${index}`} size="m" iconLeft={<Icon color={colors[color]} />}>
            {label}
          </Badge>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', flexWrap: 'wrap', gap: 4}})
