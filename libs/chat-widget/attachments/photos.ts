import {noop} from '@vandro/utils'
import {files} from '~/platform/files'
import {photoPicker} from '~/platform/photoPicker'
import {type PickedPhoto, SENT_SIZE} from '~/platform/photoPicker/contract'
import {picture} from '~/platform/picture'
import {type PickedFile, parseImage, toRuntimeImage} from './pickedFiles'

/** Of one pick. How many a message may have is for the composer to say. */
const MOST_PHOTOS = 10

const NOT_ALLOWED = /permission/i

/** Empty after a cancel and after any failure. The picker tells of those by itself, but not of what isn't allowed. */
async function pick(photos: Promise<(PickedPhoto | undefined)[]>, onPermissionError: () => void) {
  try {
    return (await photos).flatMap(photo => (photo ? parseImage(photo) : []))
  } catch (error) {
    if (error instanceof Error && 'code' in error && NOT_ALLOWED.test(String(error.code))) onPermissionError()
    return []
  }
}

const ofChat = (chatId: string) => ({...SENT_SIZE, purpose: `chat ${chatId}`})

export const launchCamera = (chatId: string, onPermissionError: () => void) =>
  pick(
    photoPicker.takePhoto({...ofChat(chatId), camera: 'back'}).then(photo => [photo]),
    onPermissionError,
  )

/** The photo that was taken for this chat when Android ended the app behind the camera. It is given once. */
export const findLostPhotos = (chatId: string) => pick(photoPicker.lostPhotos(ofChat(chatId)), noop)

export const launchGallery = (onPermissionError: () => void) =>
  pick(photoPicker.choosePhotos({...SENT_SIZE, limit: MOST_PHOTOS}), onPermissionError)

/** The system clears what is left of the picker's copies by itself. */
export const clearSingleImageCache = (uri: string) => void files.delete(uri).catch(noop)

/** The pictures that a message shows until the server has answered. One that can't be measured has no size. */
export const parseRNImages = (picked: PickedFile[]) =>
  Promise.all(
    picked.map(async (file, index) =>
      toRuntimeImage(file, index, await picture.getSize(file.uri).catch(() => undefined)),
    ),
  )
