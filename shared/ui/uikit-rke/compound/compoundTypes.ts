import type {StyleProp, TextStyle} from 'react-native'

export const PART_TEXT_TYPE = {TEXT: 'TEXT', LINK: 'LINK', ICON: 'ICON'} as const

export const PartViewType = {
  PARAM: 'PARAM',
  DESCRIPTION: 'DESCRIPTION',
  SEPARATOR: 'SEPARATOR',
  LINK: 'LINK',
} as const

export const ValueType = {DEFAULT: 'DEFAULT', POSITIVE: 'POSITIVE', NEGATIVE: 'NEGATIVE'} as const

export interface CompoundTextPart {
  /** One of `PART_TEXT_TYPE`; the server may send others, which are not drawn. */
  type: string
  text?: string | null
  style?: StyleProp<TextStyle>
  href?: string | null
  src?: string | null
  width?: number | null
  height?: number | null
}

export interface CompoundBlockItem {
  /** One of `PartViewType`; the server may send others, which are not drawn. */
  type: string
  label?: string | null
  value?: readonly CompoundTextPart[] | null
  /** Each one of `ValueType`. */
  valueType?: string | null
  descriptionType?: string | null
  href?: string | null
  linkTitle?: string | null
}

export interface CompoundBlock {
  items: readonly CompoundBlockItem[]
  /** A key of `COLORS`. */
  background?: string | null
}
