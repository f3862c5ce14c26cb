import {getImageSource} from '@vandro/utils'
import type {SnippetImage} from '~/entities/ke-orders-entity'
import type {Size} from '~/platform/picture/contract'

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

  // Of the photo if it were as high, or as wide, as the tile.
  const wholeWidth = tile.height * (width / height)
  const wholeHeight = tile.width * (height / width)
  // So much smaller that the tile shows the least of its long side that it may.
  const shortSide = (longSideShown: number, ratio: number) =>
    Math.round(Math.round(longSideShown / CROP_LIMIT) * ratio)

  if (tile.width < wholeWidth * CROP_LIMIT) {
    return {croppedWidth: tile.width, croppedHeight: shortSide(tile.width, height / width)}
  }
  if (tile.height < wholeHeight * CROP_LIMIT) {
    return {croppedWidth: shortSide(tile.height, width / height), croppedHeight: tile.height}
  }
  return {croppedWidth: tile.width, croppedHeight: tile.height}
}
