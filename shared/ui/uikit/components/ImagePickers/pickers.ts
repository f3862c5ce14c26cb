import {os} from '~/platform/os'
import {photoPicker} from '~/platform/photoPicker'
import {type PhotoOptions, type PickedPhoto, SENT_SIZE} from '~/platform/photoPicker/contract'
import {isTooBig, mapAssetToFile, type PickedFile, responseToFile} from './pickedFile'
import {FILE_TOO_BIG, processError} from './processError'
import {showAndroidPermissionSettingsIfRequired} from './showAndroidPermissionSettingsIfRequired'

type OnPicked = (file: PickedFile) => void

const IPHONE_TARGET_SIZE = {width: 1002, height: 1336}
const CANCELLED = {code: 'cancelled'}

const croppingOptions = (isCropped: boolean): PhotoOptions => ({
  isCropped,
  ...os.select<PhotoOptions>({ios: {maxSize: IPHONE_TARGET_SIZE}, android: SENT_SIZE}),
})

function accepted(photo: PickedPhoto | undefined) {
  if (!photo) throw CANCELLED
  if (isTooBig(photo)) throw FILE_TOO_BIG
  return photo
}

async function processCameraError(error: unknown, message: string) {
  await showAndroidPermissionSettingsIfRequired()
  processError(error, message)
}

/** One photo from the camera, cropped if asked. `onPicked` is called only when there is one. */
export function launchCamera(onPicked: OnPicked, cropping = false, useFrontCamera = false) {
  photoPicker
    .takePhoto({...croppingOptions(cropping), camera: useFrontCamera ? 'front' : 'back'})
    .then(photo => onPicked(responseToFile(accepted(photo))))
    .catch(error => processCameraError(error, 'Failed launchCamera request'))
}

/** One photo from the gallery, cropped if asked. `onPicked` is called only when there is one. */
export function launchImageLibrary(onPicked: OnPicked, cropping = false) {
  photoPicker
    .choosePhotos(croppingOptions(cropping))
    .then(([photo]) => onPicked(responseToFile(accepted(photo))))
    .catch(error => processError(error, 'Failed launchGallery request'))
}

/** One photo from the camera, under its own name. */
export async function imagePickerLaunchCamera(
  onPicked: OnPicked,
  {cameraType = 'front', ...options}: PhotoOptions & {cameraType?: 'front' | 'back'} = {},
) {
  try {
    const photo = await photoPicker.takePhoto({...SENT_SIZE, ...options, camera: cameraType})
    const file = photo && mapAssetToFile(accepted(photo))
    if (file) onPicked(file)
  } catch (error) {
    await processCameraError(error, 'Failed launchCamera request in imagePickerLaunchCamera')
  }
}

/** Several photos from the gallery, without those that are too big. After a cancel the list is empty. */
export async function takeMultipleImagesFromLibrary(
  onPicked: (files: PickedFile[]) => void,
  {maxFiles = 10} = {},
) {
  try {
    const photos = await photoPicker.choosePhotos({...SENT_SIZE, limit: maxFiles})
    const withinLimits = photos.filter(photo => !isTooBig(photo))
    onPicked(withinLimits.flatMap(photo => mapAssetToFile(photo) ?? []))
    if (withinLimits.length < photos.length) processError(FILE_TOO_BIG, FILE_TOO_BIG.code)
  } catch (error) {
    processError(error, 'Failed launchGallery request in multiple images taker')
  }
}
