import type {AppendFile} from './contract'
import {noteReturn} from './noteReturn'
import {noteFile, withinLimit} from './withinLimit'

export const httpFetch = noteReturn(withinLimit((url, init) => fetch(url, init)))

export const appendFile: AppendFile = async (form, key, file) => {
  noteFile(form)
  // The types are a browser's: a phone's form takes the file by its address and reads it while sending.
  form.append(key, file as unknown as Blob)
}
