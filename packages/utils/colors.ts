// No screen reaches this.

const RGB = /rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)\s*(?:,\s*[\d.]+\s*)?\)/i

/** For a colour of six digits, such as "#FF8000". */
export function hexToRgbA(hex: string, opacity = 1) {
  const components = [1, 3, 5].map(start => Number.parseInt(hex.slice(start, start + 2), 16))
  return `rgba(${components.join(', ')}, ${opacity})`
}

/** Drops the opacity. A colour in a form that it doesn't know comes back as it is. */
export function themeColorToHex(color: string) {
  const components = RGB.exec(color)?.slice(1)
  if (components) return `#${components.map(part => Number(part).toString(16).padStart(2, '0')).join('')}`
  if (/^#[\da-f]{3}$/i.test(color)) return color.toLowerCase().replace(/\w/g, '$&$&')
  return /^#[\da-f]{6}$/i.test(color) ? color.toLowerCase() : color
}
