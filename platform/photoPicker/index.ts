import {File} from 'expo-file-system'
import {createPhotoPicker} from './createPhotoPicker'

export const photoPicker = createPhotoPicker(async uri => new File(uri).size)
