import {Icon16Check, Icon16DiamondSolid, Icon16DiscountSolid, Icon16Message} from '~/shared/ui/uikit/icons'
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
