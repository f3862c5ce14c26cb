import {normalizeUri, PICTURE_SCHEME} from '@vandro/utils'

export const normalizePictureUri = (uri: string) => normalizeUri(uri, PICTURE_SCHEME)

/** A picture that is packed with the app is a number on a phone and a record in a browser; both pass as they are. */
export const resolveImageSource = (source: number | string) =>
  typeof source === 'string' ? {uri: normalizePictureUri(source)} : source
