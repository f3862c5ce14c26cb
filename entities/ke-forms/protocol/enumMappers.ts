import type {FlexAlignType, TextStyle} from 'react-native'
import type {ButtonVariant, ColorName} from '~/shared/ui/uikit'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'

/** The server's enumerations as values of the kit. A value that is not listed never fails. */

type ServerValue = string | null | undefined
type Table<Value> = Partial<Record<string, Value>>

export const COLOR_MAP: Table<ColorName> = {
  ZELKO_BRAND: 'zelkoBrand',
  ERROR500: 'error500',
  ERROR300: 'error300',
  ERROR100: 'error100',
  WARNING500: 'warning500',
  WARNING100: 'warning100',
  SUCCESS500: 'success500',
  SUCCESS100: 'success100',
  GREY100: 'g100',
  GREY200: 'g200',
  GREY250: 'g250',
  GREY280: 'g280',
  GREY300: 'g300',
  GREY400: 'g400',
  GREY450: 'g450',
  GREY500: 'g500',
  TEMP_DARK: 'tempDark',
  BLUE500: 'blue500',
}

const DEFAULT_ELEMENT_COLOR = 'GREY500'
const LIGHT_BUTTON_COLORS: ServerValue[] = ['GREY100', 'GREY200', 'GREY300']
const FLEX_ALIGNS: Table<FlexAlignType> = {LEFT: 'flex-start', CENTER: 'center', RIGHT: 'flex-end'}
const TEXT_ALIGNS: Table<TextStyle['textAlign']> = {LEFT: 'left', CENTER: 'center', RIGHT: 'right'}

const {xxs, xs, s, m, l, xl, xxl, xxxl} = TOKENS.radius
const RADII: Table<number> = {XXS: xxs, XS: xs, S: s, M: m, L: l, XL: xl, XXL: xxl, XXXL: xxxl}

export const mapElementColor = (color: ServerValue) => COLOR_MAP[color ?? DEFAULT_ELEMENT_COLOR] ?? 'g500'

export function mapEnumColorToColor(color: ServerValue) {
  const name = COLOR_MAP[color ?? DEFAULT_ELEMENT_COLOR]
  return name && TOKENS.colors[name]
}

export const mapButtonView = (color: ServerValue): ButtonVariant =>
  LIGHT_BUTTON_COLORS.includes(color) ? 'secondary' : 'primaryDark'
export const mapEnumAlignToFlexAlign = (align: ServerValue) => FLEX_ALIGNS[align ?? ''] ?? 'flex-start'
export const mapEnumAlignToTextAlign = (align: ServerValue) => TEXT_ALIGNS[align ?? '']
export const mapEnumRadiusToRadius = (radius: ServerValue) => RADII[radius ?? '']
