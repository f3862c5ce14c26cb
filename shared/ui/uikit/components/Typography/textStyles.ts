import {StyleSheet, type TextStyle} from 'react-native'
import type {StyleSheetParams} from '../../theme/createStyleSheet'
import type {ColorName} from '../../tokens/colors'
import type {OldFontName} from '../../tokens/oldFonts'
import {TOKENS} from '../../tokens/TOKENS'

export type TypographyFont = OldFontName | 'inherit'

export type TypographyColor = ColorName | 'inherit'

/** Of the thousands of pairs of a font and a colour few are ever drawn: each is made when first asked for. */
export function textStyles({theme}: StyleSheetParams) {
  const made = new Map<string, TextStyle>()

  return (font: TypographyFont, color: TypographyColor, disableAdaptive: boolean) => {
    const key = `${font} ${color} ${disableAdaptive}`
    const known = made.get(key)
    if (known) return known

    const scale = disableAdaptive ? TOKENS.oldFonts.m : theme.oldFonts
    const ownColor = color === 'inherit' ? undefined : theme.colors[color]
    const {text} = StyleSheet.create({
      text: {
        ...(font === 'inherit' ? undefined : scale[font]),
        ...(ownColor ? {color: ownColor} : undefined),
      },
    })
    made.set(key, text)
    return text
  }
}
