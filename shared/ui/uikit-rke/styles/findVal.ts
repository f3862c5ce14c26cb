/** The value under `key`, at any depth. From the end of a list of styles, that is the one in effect. */
export function findVal(source: unknown, key: string, fromEnd = false): unknown {
  if (!source || typeof source !== 'object') return null
  const entries = Object.entries(source)
  for (const [name, value] of fromEnd ? entries.reverse() : entries) {
    if (name === key) return value
    const found = findVal(value, key, fromEnd)
    if (found !== null && found !== undefined) return found
  }
  return null
}
