import {manipulateAsync, SaveFormat} from 'expo-image-manipulator'
import {
  CameraType,
  getPendingResultAsync,
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
import {keyValueStore} from '../keyValueStore'
import {permissions} from '../permissions'
import {overApp} from '../window'
import type {PhotoOptions, PhotoPicker, PickedPhoto} from './contract'

const JPEG = 'image/jpeg'
const PURPOSE_KEY = 'photoPurpose'

type ReadSize = (uri: string) => Promise<number>

export function createPhotoPicker(readSize: ReadSize): PhotoPicker {
  return {
    async takePhoto(options = {}) {
      const {camera} = await permissions.request('camera')
      if (camera !== 'granted') {
        throw Object.assign(new Error('The camera may not be used'), {code: 'camera_permission'})
      }
      const cameraType = options.camera === 'front' ? CameraType.front : CameraType.back
      const {assets} = await notingPurpose(options, () =>
        launchCameraAsync({...pickerOptions(options), cameraType}),
      )
      return assets?.[0] && toJpeg(assets[0], options, readSize)
    },
    async choosePhotos(options = {}) {
      const {limit = 1, isCropped} = options
      const {assets} = await notingPurpose(options, () =>
        launchImageLibraryAsync({
          ...pickerOptions(options),
          allowsMultipleSelection: limit > 1 && !isCropped,
          selectionLimit: limit,
          preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
        }),
      )
      return allToJpeg((assets ?? []).slice(0, limit), options, readSize)
    },
    async lostPhotos(options) {
      if ((await keyValueStore.getItem(PURPOSE_KEY)) !== options.purpose) return []
      await keyValueStore.removeItem(PURPOSE_KEY)
      const result = await getPendingResultAsync()
      return allToJpeg((result && 'assets' in result && result.assets) || [], options, readSize)
    },
  }
}

/** The purpose outlives the app if the system ends it meanwhile. */
async function notingPurpose<Result>({purpose}: PhotoOptions, pick: () => Promise<Result>) {
  await (purpose ? keyValueStore.setItem(PURPOSE_KEY, purpose) : keyValueStore.removeItem(PURPOSE_KEY))
  const result = await overApp(pick)
  if (purpose) await keyValueStore.removeItem(PURPOSE_KEY)
  return result
}

function pickerOptions({isCropped = false, quality = 1}: PhotoOptions) {
  return {mediaTypes: ['images' as const], allowsEditing: isCropped, quality}
}

/** One by one: ten large photos at once can take more memory than a phone has. */
async function allToJpeg(assets: ImagePickerAsset[], options: PhotoOptions, readSize: ReadSize) {
  const photos: PickedPhoto[] = []
  for (const asset of assets) photos.push(await toJpeg(asset, options, readSize))
  return photos
}

async function toJpeg(
  asset: ImagePickerAsset,
  {quality, maxSize}: PhotoOptions,
  readSize: ReadSize,
): Promise<PickedPhoto> {
  const {uri, width, height, mimeType, fileName, fileSize} = asset
  const scale = maxSize ? Math.min(1, maxSize.width / width, maxSize.height / height) : 1
  if (scale === 1 && mimeType === JPEG) {
    return {uri, type: JPEG, name: fileName ?? undefined, size: fileSize, width, height}
  }
  const resize = scale < 1 ? [{resize: {width: Math.round(width * scale)}}] : []
  const photo = await manipulateAsync(uri, resize, {format: SaveFormat.JPEG, compress: quality})
  return {
    uri: photo.uri,
    type: JPEG,
    name: fileName?.replace(/\.\w+$/, '.jpg'),
    size: await readSize(photo.uri),
    width: photo.width,
    height: photo.height,
  }
}
