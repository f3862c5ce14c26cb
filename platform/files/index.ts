import {Directory, File, Paths} from 'expo-file-system'
import type {Files} from './contract'
import {plainFileName} from './plainFileName'

const documents = () => new Directory(Paths.document, 'documents')

let downloads = 0

/** Android's address takes no space, nor some other signs. What is encoded already stays as it is. */
const encoded = (url: string) => encodeURI(url).replace(/%25([\da-f]{2})/gi, '%$1')

export const files: Files = {
  documentPath: name => new File(documents(), plainFileName(name)).uri,
  async deleteDocuments() {
    const folder = documents()
    if (folder.exists) folder.delete()
  },
  async size(path) {
    const file = new File(path)
    return file.exists ? file.size : 0
  },
  async download(url, path) {
    // Android leaves half a file behind when the connection is lost, and the next tap would open it.
    downloads += 1
    const part = new File(`${path}.part${downloads}`)
    try {
      part.parentDirectory.create({idempotent: true})
      await File.downloadFileAsync(encoded(url), part, {idempotent: true})
      await part.move(new File(path), {overwrite: true})
    } catch (error) {
      if (part.exists) part.delete()
      throw error
    }
  },
  async write(path, base64) {
    const file = new File(path)
    file.parentDirectory.create({idempotent: true})
    file.write(base64, {encoding: 'base64'})
  },
  rename: (path, newPath) => new File(path).move(new File(newPath), {overwrite: true}),
  delete: async path => new File(path).delete(),
}
