import type {AppendFile} from './contract'
import {noteReturn} from './noteReturn'
import {noteFile, withinLimit} from './withinLimit'

export const httpFetch = noteReturn(
  withinLimit(async (url, init) => {
    const response = await fetch(url, init)
    // A browser answers with the headers, a phone with the whole body: a connection lost in between has to fail here.
    await response.clone().arrayBuffer()
    return response
  }),
)

export const appendFile: AppendFile = async (form, key, file) => {
  noteFile(form)
  const content = await (await fetch(file.uri)).blob()
  form.append(key, new File([content], file.name, {type: file.type}))
}
