import {Directory, File, Paths} from 'expo-file-system'
import {createPhotoPicker} from './createPhotoPicker'
import {photosOnTheWay} from './photosOnTheWay'
import {tellingOfFailures} from './tellingOfFailures'

/** Here the library lets the camera write. It deletes the file afterwards, unless the app has ended meanwhile. */
const CAMERA_FOLDER = 'ImagePicker'

async function findPhoto(since: number) {
  const folder = new Directory(Paths.cache, CAMERA_FOLDER)
  const files = folder.exists ? folder.list().filter(entry => entry instanceof File) : []
  const written = files
    .map(file => ({uri: file.uri, at: file.info().modificationTime ?? 0, size: file.size}))
    // The file is there from the beginning. It stays empty when the specialist takes no photo.
    .filter(({at, size}) => size > 0 && at >= since)
  return written.sort((one, other) => one.at - other.at).at(-1)?.uri
}

export const photoPicker = tellingOfFailures(
  createPhotoPicker(async uri => new File(uri).size, findPhoto, photosOnTheWay.await),
)
