import {randomUUID} from 'node:crypto'
import type {Route} from '../../contract'
import {type PhotoSubject, photoName, photoSize} from '../pictures/photos'
import type {Picture} from './chat'

const FOLDER = '/chat-files/'
const RENDITION = /-(ppage|[wh])\d+\.jpg$/

/** One of the picture host's drawn photos, for a sample message. */
export const samplePicture = (subject: PhotoSubject, variant: number): Omit<Picture, 'id'> => ({
  original: `${photoName(subject, variant)}-w620.jpg`,
  ...photoSize(variant),
})

/** Reads the size from the head of a PNG, a GIF or a JPEG. */
function sizeOf(bytes: Buffer): Pick<Picture, 'width' | 'height'> {
  if (bytes.length < 24) return {}
  if (bytes.toString('latin1', 1, 4) === 'PNG')
    return {width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20)}
  if (bytes.toString('latin1', 0, 3) === 'GIF')
    return {width: bytes.readUInt16LE(6), height: bytes.readUInt16LE(8)}
  for (let at = 2; at + 9 <= bytes.length && bytes[at] === 0xff; at += 2 + bytes.readUInt16BE(at + 2)) {
    const startsFrame = [0xc0, 0xc1, 0xc2].includes(bytes.readUInt8(at + 1))
    if (startsFrame) return {width: bytes.readUInt16BE(at + 7), height: bytes.readUInt16BE(at + 5)}
  }
  return {}
}

export const isPicture = ({type}: File) => /^image\/(p?jpe?g|(x-)?png|gif)$/.test(type)

/** The pictures that specialists have sent. Every rendition of one is the picture itself. */
export function createUploads() {
  const uploads = new Map<string, {type: string; bytes: Buffer}>()

  const route: Route = {
    method: 'GET',
    path: `${FOLDER}*`,
    answer({path}) {
      const upload = uploads.get(path.replace(RENDITION, ''))
      return upload
        ? {headers: {'Content-Type': upload.type}, body: upload.bytes}
        : {status: 404, body: 'No such picture'}
    },
  }

  async function keep(file: File): Promise<Omit<Picture, 'id'>> {
    const original = FOLDER + randomUUID()
    const bytes = Buffer.from(await file.arrayBuffer())
    uploads.set(original, {type: file.type, bytes})
    return {original, ...sizeOf(bytes)}
  }

  return {route, keep: (files: File[]) => Promise.all(files.map(keep))}
}
