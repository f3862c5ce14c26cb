const ELLIPSIS = '...'
/** A longer one is left out, and leaves its room to the name. */
const LONGEST_EXTENSION = 4

const shorten = (text: string, limit: number) =>
  text.length <= limit ? text : text.slice(0, limit - ELLIPSIS.length) + ELLIPSIS

/** Cuts the middle out of a long name, so that the kind of file still shows: "price_list_for_t...xlsx". */
export function shortFileName(name: string, limit: number) {
  if (name.length <= limit) return name
  const dot = name.lastIndexOf('.')
  if (dot === -1) return shorten(name, limit)
  const extension = name.slice(dot + 1)
  if (extension.length > LONGEST_EXTENSION) return shorten(name.slice(0, dot), limit)
  return name.slice(0, limit - ELLIPSIS.length - extension.length) + ELLIPSIS + extension
}
