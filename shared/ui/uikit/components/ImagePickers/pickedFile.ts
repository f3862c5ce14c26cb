import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import type {PickedPhoto} from '~/platform/photoPicker/contract'

/** The file part of an upload. */
export interface PickedFile {
  uri: string
  type: string
  name: string
}

type Photo = Partial<PickedPhoto>

const MOST_BYTES = 110 * 1024 * 1024
const MOST_PIXELS = 48_000_000

const isIncorrectFileResolution = ({width = 0, height = 0}: Photo) => width * height > MOST_PIXELS

export const isTooBig = (photo: Photo) => (photo.size ?? 0) > MOST_BYTES || isIncorrectFileResolution(photo)

/** For a photo that may have been cropped, and so has no name of its own. */
export const responseToFile = ({uri = '', type}: Photo): PickedFile => ({
  uri,
  type: type || 'image/jpeg',
  name: 'file.jpg',
})

export function mapAssetToFile(asset: Photo): PickedFile | undefined {
  if (!asset.uri) {
    logger.error(
      {msgData: {asset}, tags: [DomainEnum.KE_CORE]},
      `${LogTags.ImagePicking} Failed to get file uri.`,
    )
    return undefined
  }
  const file = responseToFile(asset)
  return {...file, name: asset.name || file.name}
}
