import type {MessageImage} from '~/libs/chat-widget-core'
import type {PickedPhoto} from '~/platform/photoPicker/contract'

export interface PickedFile {
  /** Names the file's part of the upload. */
  key: string
  name: string
  lastModified: number
  uri: string
  type: string
  width: number
  height: number
  size: number
}

/** The picker hands over a fresh copy and tells no date of the original. */
export function parseImage({uri, type, name, size = 0, width, height}: PickedPhoto): PickedFile {
  const key = name || uri.slice(uri.lastIndexOf('/') + 1)
  return {key, name: key, lastModified: Date.now(), uri, type, width, height, size}
}

/** The same file again takes its own place. Another one of the same name, from another folder, gets a counter. */
export function withFiles(attached: PickedFile[], added: PickedFile[]) {
  const files = new Map(attached.map(file => [file.key, file]))
  for (const file of added) {
    let {key} = file
    for (let count = 2; files.has(key) && files.get(key)?.uri !== file.uri; count += 1)
      key = `${count}-${file.key}`
    files.set(key, {...file, key})
  }
  return [...files.values()]
}

export function toRuntimeImage(
  {uri}: PickedFile,
  index: number,
  size?: {width: number; height: number},
): MessageImage {
  const key = `${index}-runtime-image`
  return {
    $key: key,
    _id: key,
    host: '',
    original: uri,
    probeUrl: uri,
    previewUrl: uri,
    url: uri,
    width: size?.width ?? null,
    height: size?.height ?? null,
  }
}
