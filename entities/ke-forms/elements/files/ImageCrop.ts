/*
 * Wraps the photo picker for uploads: adds default size and quality, and turns a failure into an
 * empty result. The code of the error decides what follows: a cancel stays silent, missing access
 * brings an alert that leads to the settings, and other failures are logged.
 */
import {logger} from '@vandro/ke-logger'
import {NBSP} from '@vandro/utils'
import {deviceInfo} from '~/platform/deviceInfo'
import {os} from '~/platform/os'
import {permissions} from '~/platform/permissions'
import {photoPicker} from '~/platform/photoPicker'
import type {PhotoOptions, PickedPhoto} from '~/platform/photoPicker/contract'
import {showAlert} from '~/shared/ui/uikit'

const CAMERA_QUALITY = 0.8
const LOW_MEMORY_BYTES = 2.6 * 1024 ** 3
const LOW_MEMORY_SIZE = {width: 1280, height: 1280}

/**
 * On Android no size limit is passed unless memory is low.
 */
const usualSize = () => os.select({ios: {width: 1002, height: 1336}, android: undefined})

const ACCESS = {
  camera: {
    title: `Разрешите доступ к${NBSP}камере`,
    logged: {event: {category: 'device', action: 'openSettings'}},
  },
  photos: {
    title: `Разрешите доступ к${NBSP}галерее`,
    logged: {event: {action: 'openSettings'}, tags: ['@device', 'ImageCrop']},
  },
}

/** Takes or picks photos for an upload, and lets them be cropped if asked. A cancel or a failure gives no photo. */
export const ImageCrop = {
  async launchCamera(options?: PhotoOptions): Promise<PickedPhoto | undefined> {
    try {
      // This is inside the `try`, so a failed memory reading also ends without a photo. The
      // caller's options are spread last and win over the defaults, `maxSize` included.
      const maxSize = (await deviceInfo.totalMemory()) < LOW_MEMORY_BYTES ? LOW_MEMORY_SIZE : usualSize()
      return await photoPicker.takePhoto({camera: 'back', quality: CAMERA_QUALITY, maxSize, ...options})
    } catch (error) {
      // A camera without access may fail with any code, the gallery has one of its own.
      if (!codeOf(error).includes('cancel')) await askForAccessIfMissing('camera')
      report(error, 'Failed launchCamera request')
    }
  },

  async launchImageLibrary(options?: PhotoOptions & {limit?: number}): Promise<PickedPhoto[]> {
    try {
      // The `await` is needed: a promise returned without it would reject past this `catch`.
      return await photoPicker.choosePhotos({maxSize: usualSize(), ...options})
    } catch (error) {
      if (codeOf(error).includes('permission')) await askForAccessIfMissing('photos')
      report(error, 'Failed launchImageLibrary request')
      return []
    }
  },
}

/**
 * `Object` lets null or a plain string be read without throwing. An error without a code gives an
 * empty string, which matches neither word and so is logged. Lower case makes `E_CANCELLED` match
 * `cancel`.
 */
const codeOf = (error: unknown) => String(Object(error).code ?? '').toLowerCase()

function report(error: unknown, what: string) {
  if (/cancel|permission/.test(codeOf(error))) return
  logger.error(
    {tags: ['@toolkit', 'ImageCrop'], event: {action: 'imageCropError'}, error},
    `ImageCrop: ${what}`,
  )
}

async function askForAccessIfMissing(name: keyof typeof ACCESS) {
  // A failed check counts like missing access, so the alert is shown then too. The caller waits
  // for the check but not for the user's answer.
  const statuses = await permissions.check(name).catch(() => undefined)
  if (statuses?.[name] === 'granted') return
  const {title, logged} = ACCESS[name]
  showAlert({
    title,
    message: 'Это можно сделать в настройках устройства',
    positiveButtonText: 'Настройки',
    onPressPositiveButton: () =>
      permissions
        .openSettings('application')
        .catch(error =>
          logger.error({...logged, error}, 'ImageCrop: Failed to open App Permissions Settings'),
        ),
  })
}
