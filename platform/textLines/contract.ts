import type {TextProps} from 'react-native'

export interface TextLine {
  text: string
  width: number
}

export interface TextLines {
  /**
   * Properties for a text that tell how it was laid out, again after each change of its size:
   * `<Text {...textLines.report(setLines)}>`.
   */
  report(onLines: (lines: TextLine[]) => void): TextProps
}
