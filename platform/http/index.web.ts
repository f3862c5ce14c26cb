import type {AppendFile, HttpFetch} from './contract'
import {fetchFailure} from './fetchFailure'

export const httpFetch: HttpFetch = async (url, init) => {
  try {
    const response = await fetch(url, init)
    // A browser answers with the headers, a phone with the whole body: a connection lost in between has to fail here.
    await response.clone().arrayBuffer()
    return response
  } catch (failure) {
    throw fetchFailure(failure, url, init)
  }
}

export const appendFile: AppendFile = async (form, key, file) => {
  const content = await (await fetch(file.uri)).blob()
  form.append(key, new File([content], file.name, {type: file.type}))
}
