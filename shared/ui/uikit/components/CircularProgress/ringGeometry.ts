/** The stroke stays inside the square of `size`. */
export function ringGeometry(value: number, size: number, strokeWidth: number) {
  const circleRadius = size / 2
  const innerRadius = circleRadius - strokeWidth / 2
  const circumference = 2 * Math.PI * innerRadius
  const share = Math.min(Math.max(value || 0, 0), 100) / 100
  return {circleRadius, innerRadius, circumference, offset: circumference * (1 - share)}
}

/** A full circle from twelve o'clock, as two halves: one arc can't end where it starts. */
export function makeSvgPath(circleRadius: number, innerRadius: number, clockwise: boolean) {
  const half = `a ${innerRadius} ${innerRadius} 0 1 ${clockwise ? 1 : 0} 0`
  return `M ${circleRadius} ${circleRadius - innerRadius} ${half} ${2 * innerRadius} ${half} ${-2 * innerRadius}`
}
