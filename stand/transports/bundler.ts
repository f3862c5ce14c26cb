import type {IncomingMessage, Server} from 'node:http'
import {connect} from 'node:net'
import type {Duplex} from 'node:stream'
import type {Answer} from '../control/answering'
import {isOwnCaller} from '../control/isOwnCaller'

/** While the app is being written the bundler makes its files. Its page must come from the stand's own address. */
export async function answerFromBundler(
  bundler: URL,
  {url = '/', headers: asked}: IncomingMessage,
  host: string,
): Promise<Answer> {
  if (!isOwnCaller(asked, host)) return {status: 403, data: "Only for the app's own page"}
  // An address such as "//other.host/file" would lead elsewhere, for whichever web page asks.
  const {pathname, search} = new URL(url, bundler)
  const response = await fetch(Object.assign(new URL(bundler), {pathname, search})).catch(() => null)
  if (!response) return {status: 503, headers: {Refresh: '1'}, data: 'The bundler is starting…'}
  const headers = {'Content-Type': response.headers.get('content-type') ?? ''}
  return {status: response.status, headers, data: Buffer.from(await response.arrayBuffer())}
}

/**
 * The page and its workers open their sockets for fast refresh at the same address. Returns what drops them: a server
 * that closes would wait for them.
 */
export function forwardSockets(server: Server, bundler: URL, host: string) {
  const forwarded = new Set<Duplex>()
  server.on('upgrade', ({url = '', headers}, socket) => {
    if (url.startsWith('/socket.io')) return
    // The bundler would take any page for its own, since it is told its own origin.
    if (!isOwnCaller(headers, host)) return void socket.destroy()
    const target = connect(Number(bundler.port), bundler.hostname, () => {
      const lines = Object.entries({...headers, host: bundler.host, origin: bundler.origin})
      target.write(
        `GET ${url} HTTP/1.1\r\n${lines.map(([name, value]) => `${name}: ${value}\r\n`).join('')}\r\n`,
      )
      target.pipe(socket).pipe(target)
    })
    target.on('error', () => socket.destroy())
    socket.on('error', () => target.destroy())
    forwarded.add(socket).add(target)
  })
  return () => {
    for (const socket of forwarded) socket.destroy()
  }
}
