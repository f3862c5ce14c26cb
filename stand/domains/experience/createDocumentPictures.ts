/*
 * Keeps uploaded pictures in memory under random names and reads them back together with the drawn
 * ones. Only the instance that took an upload can return it.
 */
import {randomUUID} from 'node:crypto'
import {NOT_ALLOWED_FILE_FORMAT_ID} from '@vandro/network/mobileApi/apiV2Types'
import {Refusal} from '../../refusal'
import {documentGallery} from '../pictures/documentGallery'
import {paint} from '../pictures/paint'

/** The pictures of the records' documents by name: the uploaded ones, and the drawn diplomas, such as "red.jpg". */
export function createDocumentPictures() {
  const uploaded = new Map<string, {type: string; bytes: Buffer}>()

  return {
    async add(file: File) {
      const bytes = Buffer.from(await file.arrayBuffer())
      // The type is only what the sender claims, so the first bytes are looked at too: every GIF
      // begins with "GIF8", whatever it is called.
      if (file.type === 'image/gif' || bytes.toString('latin1', 0, 4) === 'GIF8') {
        throw new Refusal({
          id: NOT_ALLOWED_FILE_FORMAT_ID,
          title: 'Не тот формат файла',
          detail: 'Загрузите фото в формате JPG или PNG.',
        })
      }
      const name = randomUUID()
      // Any type other than PNG is stored as JPEG.
      uploaded.set(name, {type: file.type === 'image/png' ? file.type : 'image/jpeg', bytes})
      return name
    },

    async read(name: string) {
      // Drawn pictures come first; a name known to neither gives undefined.
      const bytes = await paint(`document ${name}`, () => documentGallery(name))
      return bytes ? {type: 'image/png', bytes} : uploaded.get(name)
    },
  }
}
