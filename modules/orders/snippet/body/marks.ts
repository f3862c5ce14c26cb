import {
  Icon16CardSolid,
  Icon16Check,
  Icon16DiamondSolid,
  Icon16DiscountSolid,
  Icon16FireSolid,
  Icon16InfoSolid,
  Icon16MedalSolid,
  Icon16Message,
  Icon16PhoneSolid,
  Icon16RocketSolid,
  Icon16RubCircleSolid,
  Icon16SaleSolid,
  Icon16Star01Solid,
  Icon16ZapSolid,
} from '~/shared/ui/uikit/icons'
import type {MarkLook} from './Mark'

/** By an order's `headerIcon`. */
export const HEADER_MARKS: Record<string, MarkLook> = {
  SUBSCRIPTION: {icon: Icon16DiscountSolid, color: 'purple500'},
  PREMIUM: {icon: Icon16DiamondSolid, color: 'g600'},
}

/** By a status's colour, letter for letter: the server names no icon. */
export const STATUS_MARKS: Record<string, MarkLook> = {
  '#2EB518': {icon: Icon16Check, color: 'success500'},
  '#FFB800': {icon: Icon16Message, color: 'warning500'},
}

/** By a badge's `imageKey`. */
export const BADGE_MARKS: Record<string, MarkLook> = {
  BOLT: {icon: Icon16ZapSolid, color: 'warning500'},
  FIRE: {icon: Icon16FireSolid, color: 'zelkoBrand'},
  PERCENT: {icon: Icon16SaleSolid, color: 'success500'},
  PHONE: {icon: Icon16PhoneSolid, color: 'blue500'},
  GREEN_STAR: {icon: Icon16Star01Solid, color: 'success500'},
  RED_SIGN: {icon: Icon16MedalSolid, color: 'error500'},
  GREEN_PAYMENT: {icon: Icon16CardSolid, color: 'success500'},
  RUB_CIRCLE_SOLID: {icon: Icon16RubCircleSolid, color: 'purple500'},
  ROCKET_SOLID: {icon: Icon16RocketSolid, color: 'purple500'},
}

export const UNKNOWN_BADGE_MARK: MarkLook = {icon: Icon16InfoSolid, color: 'g400'}
