/** Any colour that isn't written as "rgba(r, g, b, a)", spaces included, comes back unchanged. */
export function changeRgbaAlpha(color: string, alpha: number) {
  const parts = /rgba\((.*)\)$/.exec(color)?.[1]?.split(', ') ?? []
  if (parts.length < 4) return color
  parts[3] = String(alpha)
  return `rgba(${parts.join(', ')})`
}
