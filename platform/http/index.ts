import type {AppendFile, HttpFetch} from './contract'
import {fetchFailure} from './fetchFailure'

export const httpFetch: HttpFetch = async (url, init) => {
  try {
    return await fetch(url, init)
  } catch (failure) {
    throw fetchFailure(failure, url, init)
  }
}

export const appendFile: AppendFile = async (form, key, file) => {
  // The types are a browser's: a phone's form takes the file by its address and reads it while sending.
  form.append(key, file as unknown as Blob)
}
