import {PICTURE_SCHEME} from '@vandro/utils'

export function normalizeUri(uri: string, scheme = 'https') {
  if (uri.startsWith('//')) return `${scheme}:${uri}`
  return scheme === 'https' ? uri.replace(/^http:\/\//, 'https://') : uri
}

export const normalizePictureUri = (uri: string) => normalizeUri(uri, PICTURE_SCHEME)

/** A number is a picture that is packed with the app, which the picture views take as it is. */
export const resolveImageSource = (source: number | string) =>
  typeof source === 'number' ? source : {uri: normalizePictureUri(source)}
