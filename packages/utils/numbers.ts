/**
 * Limits, generates and checks numbers, and maps them along a broken line. If `min` exceeds `max`,
 * the result here is `max`, because the upper limit is applied last.
 */
export const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max)

export const normalize = (min: number, max: number) => (value: number) => clamp(value, min, max)

export const createRange = (count: number, start = 0) => Array.from({length: count}, (_, i) => start + i)

/**
 * A text is judged by the number it begins with: '12px' passes as 12, '1.5' fails, and '' fails
 * because it parses to NaN.
 */
export const isInteger = (value: unknown) =>
  Number.isInteger(typeof value === 'string' ? Number.parseFloat(value) : value)

/** A broken line through the points, level before the first and after the last. */
export function createLinearInterpolation(input: readonly number[], output: readonly number[]) {
  const refusal = (reason: string) => new Error(`createLinearInterpolation: ${reason}`)
  if (input.length !== output.length) throw refusal('Input and output ranges length does not match.')
  const [first, ...rest] = input.map((x, i) => ({x, y: output[i] ?? Number.NaN}))
  if (!first || rest.length === 0) {
    throw refusal('Ranges are not a range. You have to pass more than one number.')
  }
  // The first point is compared with itself. Equal neighbours are let through, which allows a
  // jump.
  if (input.some((x, i) => x < (input[i - 1] ?? x))) throw refusal('Input range is not in ascending order.')

  return (x: number) => {
    if (x <= first.x) return first.y
    let from = first
    for (const to of rest) {
      // Here `from.x <= x < to.x`, so the divisor is above zero even when points coincide: x = 100
      // with points at 100 and 100 steps past both and starts from the second.
      if (x < to.x) return from.y + ((to.y - from.y) * (x - from.x)) / (to.x - from.x)
      from = to
    }
    return from.y
  }
}
