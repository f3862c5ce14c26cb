import {upperSnakeCaseToCamelCase} from '@vandro/utils'
import {type ButtonVariant, type ColorName, TOKENS} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'

interface Props {
  /** In upper snake case. */
  name?: string | null
  size?: 16 | 24
  color?: string
}

export function ServerIcon({name, size = 24, color = TOKENS.colors.g500}: Props) {
  return name ? <Icon name={upperSnakeCaseToCamelCase(name)} size={size} color={color} /> : null
}

const isColorName = (name: string): name is ColorName => name in TOKENS.colors

/** Nothing for a name that the kit doesn't know. */
export const knownColor = (name?: string | null) => (name && isColorName(name) ? name : undefined)

/** The kit draws a variant that it doesn't know as a secondary button. */
export const buttonVariant = (color?: string | null) => (color ?? 'primaryDark') as ButtonVariant
