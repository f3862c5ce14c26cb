export type {PickedFile} from './pickedFile'
export {
  imagePickerLaunchCamera,
  launchCamera,
  launchImageLibrary,
  takeMultipleImagesFromLibrary,
} from './pickers'
