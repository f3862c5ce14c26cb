// No screen reaches this: the kit shortens file names by `shortFileName`.

/** The blob as a "data:" address. */
export const convertBlobToBase64 = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })

/** Shortens a long name before its extension, which comes on top of `nameLength`. */
export function makeFileName(name?: string | null, {nameLength = 30, commaDelimiter = '..'} = {}) {
  if (!name) return ''
  if (name.length <= nameLength) return name
  const dot = name.includes('.') ? name.lastIndexOf('.') : name.length
  const extension = name.slice(dot).toLowerCase()
  // Without an extension the delimiter counts towards `nameLength`.
  const kept = nameLength - Math.max(commaDelimiter.length - extension.length, 0)
  return name.slice(0, Math.min(dot, kept)) + commaDelimiter + extension
}
