import {manipulateAsync, SaveFormat} from 'expo-image-manipulator'
import {
  CameraType,
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
import {keyValueStore} from '../keyValueStore'
import {readStored} from '../keyValueStore/readStored'
import {permissions} from '../permissions'
import {overApp} from '../window'
import {type PhotoOptions, type PhotoPicker, type PickedPhoto, PURPOSE_KEY} from './contract'
import {tellOfMissingPhotos} from './tellingOfFailures'

const JPEG = 'image/jpeg'

type Size = NonNullable<PhotoOptions['maxSize']>
type ReadSize = (uri: string) => Promise<number>

/** The address of the last photo that a camera has taken for the app since then. */
type FindPhoto = (since: number) => Promise<string | undefined>

/** Returns what ends the wait. */
type AwaitPhotos = () => () => void

export function createPhotoPicker(
  readSize: ReadSize,
  findPhoto: FindPhoto,
  awaitPhotos: AwaitPhotos,
): PhotoPicker {
  /** Opens the gallery or the camera. */
  async function pick(options: PhotoOptions, limit: number, open: () => Promise<ImagePickerResult>) {
    let endWait = () => {}
    try {
      const {assets} = await notingPurpose(options, async () => {
        endWait = awaitPhotos()
        const result = await open()
        // Before its window has slid away.
        if (result.canceled) endWait()
        return result
      })
      return await allToJpeg((assets ?? []).slice(0, limit), options, readSize)
    } finally {
      endWait()
    }
  }

  return {
    async takePhoto(options = {}) {
      const {camera} = await permissions.request('camera')
      if (camera !== 'granted') {
        throw Object.assign(new Error('The camera may not be used'), {code: 'camera_permission'})
      }
      const cameraType = options.camera === 'front' ? CameraType.front : CameraType.back
      // What is made smaller is compressed by that. A phone with little memory may fail to do it twice.
      const quality = options.maxSize ? 1 : (options.quality ?? 1)
      const [photo] = await pick(options, 1, () =>
        launchCameraAsync({...pickerOptions(options), cameraType, quality}),
      )
      return photo
    },
    choosePhotos(options = {}) {
      const {limit = 1, isCropped} = options
      return pick(options, limit, () =>
        launchImageLibraryAsync({
          ...pickerOptions(options),
          // Else Android compresses by itself, and one photo that it can't read takes the others away.
          quality: 1,
          allowsMultipleSelection: limit > 1 && !isCropped,
          selectionLimit: limit,
          preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
        }),
      )
    },
    async lostPhotos(options) {
      const {purpose, at} = await readStored(PURPOSE_KEY, {purpose: '', at: 0})
      if (purpose !== options.purpose) return []
      await keyValueStore.removeItem(PURPOSE_KEY)
      const uri = await findPhoto(at)
      if (!uri) return []
      // Nothing but the file is left to tell how large the photo is.
      const photo = await manipulateAsync(uri, [], {format: SaveFormat.JPEG})
      return [await toJpeg({...photo, mimeType: JPEG}, options, readSize)]
    },
  }
}

/** The purpose outlives the app if the system ends it meanwhile. A store that fails keeps nobody from taking a photo. */
async function notingPurpose<Result>({purpose}: PhotoOptions, pick: () => Promise<Result>) {
  const note = JSON.stringify({purpose, at: Date.now()})
  const forget = () => keyValueStore.removeItem(PURPOSE_KEY).catch(() => undefined)
  await (purpose ? keyValueStore.setItem(PURPOSE_KEY, note).catch(() => undefined) : forget())
  const result = await overApp(pick)
  if (purpose) await forget()
  return result
}

const pickerOptions = ({isCropped = false}: PhotoOptions) => ({
  mediaTypes: ['images' as const],
  allowsEditing: isCropped,
})

/** One by one: ten large photos at once can take more memory than a phone has. One that fails takes no other away. */
async function allToJpeg(assets: ImagePickerAsset[], options: PhotoOptions, readSize: ReadSize) {
  const photos: PickedPhoto[] = []
  const failures: unknown[] = []
  for (const asset of assets)
    await toJpeg(asset, options, readSize).then(
      photo => photos.push(photo),
      error => failures.push(error),
    )
  if (failures.length > 0) {
    if (photos.length === 0) throw failures[0]
    tellOfMissingPhotos('Некоторые фото не удалось получить')
  }
  return photos
}

const longer = ({width, height}: Size) => Math.max(width, height)
const shorter = ({width, height}: Size) => Math.min(width, height)

async function toJpeg(
  asset: ImagePickerAsset,
  {quality, maxSize}: PhotoOptions,
  readSize: ReadSize,
): Promise<PickedPhoto> {
  const {uri, width, height, mimeType, fileName, fileSize} = asset
  const scale = maxSize ? Math.min(1, longer(maxSize) / longer(asset), shorter(maxSize) / shorter(asset)) : 1
  const isJpeg = mimeType === JPEG
  const asItIs = {uri, type: JPEG, name: fileName ?? undefined, size: fileSize, width, height}
  if (scale === 1 && isJpeg) return asItIs
  const resize = scale < 1 ? [{resize: {width: Math.round(width * scale)}}] : []
  try {
    const photo = await manipulateAsync(uri, resize, {format: SaveFormat.JPEG, compress: quality})
    return {
      uri: photo.uri,
      type: JPEG,
      name: fileName?.replace(/\.\w+$/, '.jpg'),
      size: await readSize(photo.uri),
      width: photo.width,
      height: photo.height,
    }
  } catch (error) {
    // A phone may lack the memory to make a large photo smaller.
    if (isJpeg) return asItIs
    throw error
  }
}
