import {alert} from '../alert'
import type {PhotoPicker} from './contract'

/** An alert, because a toast would lie beneath the sheets from which most photos are taken. */
export const tellOfMissingPhotos = (title: string) => alert.show({title, buttons: [{text: 'Понятно'}]})

/** The screens only log a failure. What isn't allowed they tell by themselves, with the way to the settings. */
export function tellingOfFailures({takePhoto, choosePhotos, lostPhotos}: PhotoPicker): PhotoPicker {
  function tell(error: unknown): never {
    if (!/permission/i.test(String(Object(error).code))) tellOfMissingPhotos('Не удалось получить фото')
    throw error
  }
  return {
    takePhoto: options => takePhoto(options).catch(tell),
    choosePhotos: options => choosePhotos(options).catch(tell),
    lostPhotos,
  }
}
