import {File, Paths} from 'expo-file-system'
import {startActivityAsync} from 'expo-intent-launcher'
import {shareAsync} from 'expo-sharing'
import {os} from '../os'
import type {FileViewer} from './contract'

const GRANT_READ_PERMISSION = 1

/** Android finds no type for a name with Russian letters or a space in it. */
const typeOf = ({extension}: File) => new File(Paths.cache, `file${extension}`).type || '*/*'

async function view(path: string) {
  const file = new File(path)
  try {
    await startActivityAsync('android.intent.action.VIEW', {
      data: file.contentUri,
      type: typeOf(file),
      flags: GRANT_READ_PERMISSION,
    })
  } catch (error) {
    if (!/no activity found/i.test(String(error))) throw error
    throw new Error('There is no app associated with this type of file', {cause: error})
  }
}

export const fileViewer: FileViewer = {
  open: os.select({android: view, ios: path => shareAsync(path)}),
}
