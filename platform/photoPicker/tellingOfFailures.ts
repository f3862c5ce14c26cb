import {alert} from '../alert'
import {os} from '../os'
import {permissions} from '../permissions'
import type {PhotoPicker} from './contract'

/** An alert, because a toast would lie beneath the sheets from which most photos are taken. */
export const tellOfMissingPhotos = (title: string, message?: string) =>
  alert.show({title, message, buttons: [{text: 'Понятно'}]})

/** An iPhone that can't fetch one of the chosen photos from iCloud gives none of them. */
const ONE_BY_ONE = os.select({
  ios: 'Если вы выбрали несколько, попробуйте добавить их по одному',
  android: undefined,
})

/**
 * Up to Android 9 the library's camera also needs the phone's storage, and asks for it by itself once the camera is
 * allowed. The screens know of the camera alone.
 */
const STORAGE_REFUSED = 'ERR_USER_REJECTED_PERMISSIONS'

const askForStorage = () =>
  alert.show({
    title: 'Разрешите доступ к\u00a0памяти телефона',
    message: 'Без этого сделать фото не\u00a0получится. Это можно сделать в\u00a0настройках устройства',
    buttons: [
      {text: 'Отмена', style: 'cancel'},
      {text: 'Настройки', onPress: () => void permissions.openSettings('application').catch(() => undefined)},
    ],
  })

const codeOf = (error: unknown) => String(Object(error).code)

/** The screens only log a failure. What isn't allowed they tell by themselves, with the way to the settings. */
export function tellingOfFailures({takePhoto, choosePhotos, lostPhotos}: PhotoPicker): PhotoPicker {
  const tell = (advice?: string) => (error: unknown) => {
    if (!/permission/i.test(codeOf(error))) tellOfMissingPhotos('Не удалось получить фото', advice)
    throw error
  }
  return {
    async takePhoto(options) {
      try {
        return await takePhoto(options)
      } catch (error) {
        if (codeOf(error) !== STORAGE_REFUSED) return tell()(error)
        askForStorage()
      }
    },
    choosePhotos: options =>
      choosePhotos(options).catch(tell((options?.limit ?? 1) > 1 ? ONE_BY_ONE : undefined)),
    lostPhotos,
  }
}
