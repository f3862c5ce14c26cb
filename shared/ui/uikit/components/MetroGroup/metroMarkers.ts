export type MetroSize = 's' | 'm'

export interface MetroMarker {
  /** Without it the marker keeps its place in the list and draws nothing. */
  color?: string | null
  type?: 'fill' | 'outline'
}

/** A line's colours as the server sends them. */
export interface MetroLineColors {
  fillColor?: string | null
  outlineColor?: string | null
}

const SIZES = {
  s: {circleSize: 10, ellipseWidth: 6, ellipseHeight: 14},
  m: {circleSize: 12, ellipseWidth: 6, ellipseHeight: 16},
}

export const getMetroItemStyleBySize = (size?: MetroSize) => (size === 'm' ? SIZES.m : SIZES.s)

export function getMetroItemDataByColor(lines: readonly MetroLineColors[]): MetroMarker[] {
  return lines.map(({fillColor, outlineColor}) => {
    if (outlineColor) return {color: outlineColor, type: 'outline'}
    return fillColor ? {color: fillColor, type: 'fill'} : {}
  })
}
