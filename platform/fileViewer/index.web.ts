import {storedFile} from '../files/storedFile'
import type {FileViewer} from './contract'

export const fileViewer: FileViewer = {
  async open(path) {
    const file = await storedFile(path)
    if (!file) throw new Error('There is no such file')
    if (!window.open(URL.createObjectURL(file), '_blank')) throw new Error('The browser opened no new tab')
  },
}
