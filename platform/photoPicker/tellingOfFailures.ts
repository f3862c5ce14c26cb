import {alert} from '../alert'
import {os} from '../os'
import type {PhotoPicker} from './contract'

/** An alert, because a toast would lie beneath the sheets from which most photos are taken. */
export const tellOfMissingPhotos = (title: string, message?: string) =>
  alert.show({title, message, buttons: [{text: 'Понятно'}]})

/** An iPhone that can't fetch one of the chosen photos from iCloud gives none of them. */
const ONE_BY_ONE = os.select({
  ios: 'Если вы выбрали несколько, попробуйте добавить их по одному',
  android: undefined,
})

/** The screens only log a failure. What isn't allowed they tell by themselves, with the way to the settings. */
export function tellingOfFailures({takePhoto, choosePhotos, lostPhotos}: PhotoPicker): PhotoPicker {
  const tell = (advice?: string) => (error: unknown) => {
    if (!/permission/i.test(String(Object(error).code)))
      tellOfMissingPhotos('Не удалось получить фото', advice)
    throw error
  }
  return {
    takePhoto: options => takePhoto(options).catch(tell()),
    choosePhotos: options =>
      choosePhotos(options).catch(tell((options?.limit ?? 1) > 1 ? ONE_BY_ONE : undefined)),
    lostPhotos,
  }
}
