import type {IncomingMessage, ServerResponse} from 'node:http'
import type {Answer} from '../control/answering'
import {crossOriginHeaders} from './crossOrigin'

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = []
  for await (const part of request) parts.push(part)
  return Buffer.concat(parts)
}

/** A form of text and file parts, as the browser's own parser reads it. */
export async function readForm(body: Buffer, contentType = '') {
  const answer = new Response(new Uint8Array(body), {headers: {'content-type': contentType}})
  // The app's types bring the toolkit's own FormData into this type check, and that one can only be written to.
  const parts: unknown = await answer.formData()
  return new Map(parts as Iterable<[string, string | File]>)
}

/** SQLite in a browser needs a page that is isolated from other origins, and so must every page inside it be. */
const ISOLATED = {
  'Cross-Origin-Opener-Policy': 'same-origin',
  'Cross-Origin-Embedder-Policy': 'credentialless',
}

/** Sends text and bytes as they are and anything else as JSON. No answer breaks the connection. */
export function sendAnswer(request: IncomingMessage, response: ServerResponse, answer: Answer | null) {
  if (!answer) {
    // A browser silently sends a request again when its connection breaks before the answer's first byte.
    response.writeHead(200, crossOriginHeaders(request))
    response.write('{', () => request.socket.destroy())
    return
  }
  const {status, data, headers} = answer
  const plain = data === undefined || typeof data === 'string' || Buffer.isBuffer(data)
  const type = plain ? 'text/plain; charset=utf-8' : 'application/json'
  response.writeHead(status, {'Content-Type': type, ...ISOLATED, ...crossOriginHeaders(request), ...headers})
  response.end(plain ? data : JSON.stringify(data))
}
