import {readFile} from 'node:fs/promises'
import {extname, join, normalize} from 'node:path'
import type {Answer} from '../control/answering'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.map': 'application/json',
}

/** The built app: its files as they are, its page for every other address. */
export async function answerAppFile(folder: string, address: string): Promise<Answer> {
  const asked = normalize(decodeURIComponent(new URL(address, 'http://stand').pathname))
  const name = extname(asked) in TYPES ? asked : '/index.html'
  // File names under _expo/ carry a digest of their content.
  const caching = name.startsWith('/_expo/') ? 'public, max-age=31536000, immutable' : 'no-cache'
  const headers = {'Cache-Control': caching, 'Content-Type': TYPES[extname(name)] ?? ''}
  try {
    return {status: 200, headers, data: await readDensest(join(folder, name))}
  } catch {
    return {status: 404, data: 'Not found'}
  }
}

/** A built page asks for a picture's file of single density, which looks blurred on a phone's screen. */
function readDensest(file: string) {
  if (!file.endsWith('.png')) return readFile(file)
  return readFile(file.replace(/\.png$/, '@3x.png')).catch(() => readFile(file))
}
