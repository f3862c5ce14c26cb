import {IS_ANDROID} from '@vandro/utils-rn'
import {hsbToRgb, rgbToHsb} from './hsb'
import {parseRGB, rgbToString} from './rgb'

/** A darker shade of "#abc" or "#aabbcc". A colour in any other form comes back as it is. */
export function getPressedColor(color: string) {
  const rgb = parseRGB(color)
  if (!rgb) return color
  const {h, s, b} = rgbToHsb(rgb)
  const darkening = IS_ANDROID ? 0.2 : 0.11
  return rgbToString(hsbToRgb({h, s: Math.max(s - 0.02, 0), b: Math.max(b - darkening, 0)}))
}
