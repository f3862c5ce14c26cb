// No screen reaches this.
import {parseRGB, rgbToString} from './rgb'

/** The solid colour that `color` looks like over `background`. Null unless both are "#abc" or "#aabbcc". */
export function applyOpacity(color: string, opacity = 1, background = '#ffffff') {
  const over = parseRGB(color)
  const under = parseRGB(background)
  if (!over || !under) return null
  const blend = (channel: 'r' | 'g' | 'b') => (1 - opacity) * under[channel] + opacity * over[channel]
  return rgbToString({r: blend('r'), g: blend('g'), b: blend('b')})
}
