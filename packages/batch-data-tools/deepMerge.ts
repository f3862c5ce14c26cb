type Fields = Record<string, unknown>

const isPlain = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

/**
 * Objects are merged field by field and lists element by element, a later value wins, and an absent one leaves the
 * earlier. Every log record passes here twice, so a part that only one source has is shared with it, not copied.
 */
export const deepMerge = (...sources: object[]): Fields => sources.reduce<Fields>(mergeFields, {})

function mergeFields(earlier: Fields, later: object): Fields {
  const merged = {...earlier}
  for (const key in later) {
    const value = (later as Fields)[key]
    // A parsed text may hold such a field. To assign it would change what the merged object descends from.
    if (value !== undefined && key !== '__proto__') merged[key] = mergeValues(merged[key], value)
  }
  return merged
}

/** Anything but a list or a plain object, such as a date, is not looked into. */
function mergeValues(earlier: unknown, later: unknown): unknown {
  if (later === undefined) return earlier
  if (isPlain(earlier) && isPlain(later)) return mergeFields(earlier, later)
  if (!Array.isArray(earlier) || !Array.isArray(later)) return later
  const length = Math.max(earlier.length, later.length)
  return Array.from({length}, (_, index) => mergeValues(earlier[index], later[index]))
}
