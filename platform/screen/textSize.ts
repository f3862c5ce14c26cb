import {StyleSheet, Text, TextInput, type TextProps, type TextStyle} from 'react-native'
import {keep, kept} from '../phone/kept'

export const textSize = () => kept('textSize', 1)

export const changeTextSize = (size: number) => keep('textSize', size)

/** The toolkit for browsers draws every text in its own size. A phone multiplies it by what the system is set to. */
export function drawTextsInSystemSize() {
  if (textSize() === 1) return
  // Both are made by `forwardRef`, which calls what it finds here.
  for (const part of [Text, TextInput] as unknown as {
    render: (props: TextProps, ref: unknown) => unknown
  }[]) {
    const {render} = part
    part.render = (props, ref) => render({...props, style: [props.style, grown(props)]}, ref)
  }
}

function grown({style, allowFontScaling = true, maxFontSizeMultiplier}: TextProps): TextStyle {
  const {fontSize, lineHeight} = StyleSheet.flatten(style) ?? {}
  const size = allowFontScaling ? Math.min(textSize(), maxFontSizeMultiplier || Number.POSITIVE_INFINITY) : 1
  return {
    ...(fontSize && {fontSize: fontSize * size}),
    ...(lineHeight && {lineHeight: lineHeight * size}),
  }
}
