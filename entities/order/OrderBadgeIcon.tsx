/*
 * Turns a badge's image key into a small icon in a theme colour. The key picks an icon and a
 * colour name from a fixed table, and the name is looked up in the current theme on render.
 */
import {memo} from 'react'
import {type ColorName, useTheme} from '~/shared/ui/uikit'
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
  type SizedIcon,
} from '~/shared/ui/uikit/icons'

type Look = [icon: SizedIcon, color: ColorName]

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

const UNKNOWN: Look = [Icon16InfoSolid, 'g400']

/** Stands in front of a badge's label, on the board and in the order's card. */
export const OrderBadgeIcon = memo(function OrderBadgeIcon({imageKey}: {imageKey?: string | null}) {
  // An absent, null or unlisted key ends at the fallback pair. Keys match by exact spelling, so
  // "bolt" falls back too.
  const [Icon, color] = LOOKS[imageKey ?? ''] ?? UNKNOWN
  return <Icon color={useTheme().colors[color]} />
})
