import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {ClientBadge} from '~/entities/order'
import {Badge, TOKENS} from '~/shared/ui/uikit'
import {
  Icon16CardSolid,
  Icon16FireSolid,
  Icon16InfoSolid,
  Icon16MedalSolid,
  Icon16PhoneSolid,
  Icon16RocketSolid,
  Icon16RubCircleSolid,
  Icon16SaleSolid,
  Icon16Star01Solid,
  Icon16ZapSolid,
} from '~/shared/ui/uikit/icons'

type Look = [Icon: typeof Icon16InfoSolid, color: keyof typeof TOKENS.colors]

const LOOKS: Record<string, Look> = {
  BOLT: [Icon16ZapSolid, 'warning500'],
  FIRE: [Icon16FireSolid, 'zelkoBrand'],
  PERCENT: [Icon16SaleSolid, 'success500'],
  PHONE: [Icon16PhoneSolid, 'blue500'],
  GREEN_STAR: [Icon16Star01Solid, 'success500'],
  RED_SIGN: [Icon16MedalSolid, 'error500'],
  GREEN_PAYMENT: [Icon16CardSolid, 'success500'],
  RUB_CIRCLE_SOLID: [Icon16RubCircleSolid, 'purple500'],
  ROCKET_SOLID: [Icon16RocketSolid, 'purple500'],
}
const PLAIN: Look = [Icon16InfoSolid, 'g400']

export function ClientMotivationBadges({
  badges,
  style,
}: {
  badges?: ClientBadge[]
  style?: StyleProp<ViewStyle>
}) {
  return (
    <View style={[styles.row, style]}>
      {badges?.map(({label, imageKey = ''}, index) => {
        const [Icon, color] = LOOKS[imageKey] ?? PLAIN
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two badges may have one label.
          <Badge key={`${label}${index}`} size="m" iconLeft={<Icon color={TOKENS.colors[color]} />}>
            {label}
          </Badge>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', flexWrap: 'wrap', gap: 4}})
