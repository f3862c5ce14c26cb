/*
 * Hands on the lines that the phone's own text layout event carries.
 */
import type {TextLines} from './contract'

export const textLines: TextLines = {
  report: onLines => ({onTextLayout: ({nativeEvent}) => onLines(nativeEvent.lines)}),
}
