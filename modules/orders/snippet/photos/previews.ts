import {getImageSource} from '@vandro/utils'
import type {SnippetImage} from '~/entities/ke-orders-entity'
import type {Size} from '~/platform/screen/contract'

/** The sizes in which the server keeps every photo. */
const LARGE_SIDE = 620
const SMALL_SIDE = 32

/** So much of a photo's long side is always seen. */
const CROP_LIMIT = 0.5

export function createPhotoSource({host, original, width, height}: SnippetImage, isSmall = false) {
  if (!width || !height) return {uri: ''}
  const side = width > height ? 'w' : 'h'
  return getImageSource(host, `${original}-${side}${isSmall ? SMALL_SIDE : LARGE_SIDE}.jpg`)
}

/** The box that a photo covers in its tile: the whole tile, unless that would cut off too much of it. */
export function createCroppedThumbnailByPhoto({width, height}: SnippetImage, tile: Size) {
  if (!width || !height) return {croppedWidth: 0, croppedHeight: 0}

  const widthOfWholeHeight = tile.height * (width / height)
  if (tile.width < widthOfWholeHeight * CROP_LIMIT) {
    const photoWidth = Math.round(tile.width / CROP_LIMIT)
    return {croppedWidth: tile.width, croppedHeight: Math.round(photoWidth * (height / width))}
  }
  const heightOfWholeWidth = tile.width * (height / width)
  if (tile.height < heightOfWholeWidth * CROP_LIMIT) {
    const photoHeight = Math.round(tile.height / CROP_LIMIT)
    return {croppedWidth: Math.round(photoHeight * (width / height)), croppedHeight: tile.height}
  }
  return {croppedWidth: tile.width, croppedHeight: tile.height}
}
