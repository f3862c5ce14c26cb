type Fields = Record<string, unknown>

/** An empty one of its kind for a list or a plain object; anything else, such as a date, is not looked into. */
function emptyLike(value: unknown): object | undefined {
  if (Array.isArray(value)) return []
  const isPlain =
    typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype
  return isPlain ? {} : undefined
}

/**
 * Changes the target: objects are merged field by field and lists element by element, a later value wins, and an
 * absent one leaves the earlier. Every log record passes here twice, where the library's merge took a third of the time.
 */
export function deepMerge(target: object, ...sources: object[]): Fields {
  const merged = target as Fields
  for (const source of sources) {
    for (const key in source) {
      const value = (source as Fields)[key]
      if (value === undefined || key === '__proto__') continue
      const empty = emptyLike(value)
      const earlier = merged[key]
      const fits =
        typeof earlier === 'object' && earlier !== null && Array.isArray(earlier) === Array.isArray(empty)
      merged[key] = empty ? deepMerge(fits ? earlier : empty, value as object) : value
    }
  }
  return merged
}
