import type {Files} from './contract'
import {plainFileName} from './plainFileName'
import {STORAGE, storage, storedFile} from './storedFile'

async function store(path: string, content: Blob) {
  await (await storage()).put(path, new Response(content))
}

export const files: Files = {
  documentPath: name => `/documents/${encodeURIComponent(plainFileName(name))}`,
  async deleteDocuments() {
    await caches.delete(STORAGE)
  },
  size: async path => (await storedFile(path))?.size ?? 0,
  async download(url, path) {
    const answer = await fetch(url)
    if (!answer.ok) throw new Error(`The download was answered with status ${answer.status}`)
    await store(path, await answer.blob())
  },
  async write(path, base64) {
    const type = path.endsWith('.pdf') ? 'application/pdf' : 'application/octet-stream'
    await store(path, await (await fetch(`data:${type};base64,${base64}`)).blob())
  },
  async rename(path, newPath) {
    const content = await storedFile(path)
    if (!content) throw new Error('There is no such file')
    await store(newPath, content)
    await files.delete(path)
  },
  async delete(path) {
    const wasThere = await (await storage()).delete(path)
    if (!wasThere) throw new Error('There is no such file')
  },
}
