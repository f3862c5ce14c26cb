export const bytesToMB = (bytes?: number | null) => (bytes ? Number((bytes / 1024 ** 2).toFixed(2)) : 0)

/** In UTF-8, of a text or else of the value's JSON. Only counts, since every log record passes through here. */
export function getSizeInBytes(value: unknown): number {
  const text = typeof value === 'string' ? value : (JSON.stringify(value) ?? '')
  let size = 0
  for (let i = 0; i < text.length; i++) {
    const code = text.codePointAt(i) ?? 0
    if (code < 0x80) size += 1
    else if (code < 0x800) size += 2
    else if (code < 0x10000) size += 3
    else {
      size += 4
      i++
    }
  }
  return size
}
