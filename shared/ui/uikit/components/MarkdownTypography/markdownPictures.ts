export function normalizeUri(uri: string, scheme = 'https') {
  if (uri.startsWith('//')) return `${scheme}:${uri}`
  return scheme === 'https' ? uri.replace(/^http:\/\//, 'https://') : uri
}

/** A square where the size is unknown. */
export const getAspectRatio = (width: number, height: number) => width / (height || 1) || 1
