/*
 * Checks what the stand passes on to a bundler and to whom. Two small servers answer with their
 * own name and the address asked for, so a reply shows which of them was reached. The stand is
 * told only of the bundler; the neighbour is there to stay unreached.
 */
import {once} from 'node:events'
import {createServer, get, request, type Server} from 'node:http'
import type {AddressInfo} from 'node:net'
import {type Stand, startStand} from '../startStand'

const servers: Server[] = []
let stand: Stand
let neighbour: string

async function listen(name: string) {
  const server = createServer(({url}, response) => response.end(`${name} ${url}`))
  server.on('upgrade', (_request, socket) => {
    socket.write('HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n')
    // The server itself no longer ends it.
    socket.once('end', () => socket.end())
  })
  servers.push(server.listen(0, '127.0.0.1'))
  await once(server, 'listening')
  return `127.0.0.1:${(server.address() as AddressInfo).port}`
}

beforeAll(async () => {
  neighbour = await listen('neighbour')
  stand = await startStand({appFolder: '', bundler: new URL(`http://${await listen('bundler')}`)})
})
afterAll(async () => {
  // The stand goes first, because closing it drops the forwarded sockets that the servers' own
  // closing would wait for.
  await stand.close()
  await Promise.all(servers.map(server => once(server.close(), 'close')))
})

test('a page gets only what the bundler has', async () => {
  const answer = (path: string) => fetch(stand.url + path).then(response => response.text())
  expect(await answer('/index.bundle?platform=web')).toBe('bundler /index.bundle?platform=web')
  // As a relative URL this address names the neighbour as host. Only its path and query are kept,
  // so the bundler gets `/admin`.
  expect(await answer(`//${neighbour}/admin`)).toBe('bundler /admin')
})

test.each([
  ['a tool', {}, 200],
  ['its own page', {'sec-fetch-site': 'same-origin'}, 200],
  ['a link elsewhere', {'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'navigate'}, 200],
  ['a script tag of a page elsewhere', {'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'no-cors'}, 403],
  ['a page on another port', {origin: 'http://localhost:1'}, 403],
  ['a page whose name leads to this machine', {host: 'evil.test', 'sec-fetch-mode': 'navigate'}, 403],
])('the code, asked for by %s', async (_, headers, status) => {
  const answered = await new Promise(resolve =>
    get(`${stand.url}/index.bundle`, {headers}, answer => resolve(answer.resume().statusCode)),
  )
  expect(answered).toBe(status)
})

// The origins are functions because the table is built before `beforeAll` has started the stand.
test.each([
  ['its own page', 'upgrade', () => stand.url],
  ['a foreign page', 'error', () => 'http://elsewhere.test'],
])('a socket that %s asks for ends in: %s', async (_, outcome, origin) => {
  const headers = {connection: 'Upgrade', upgrade: 'websocket', origin: origin()}
  const asked = request(`${stand.url}/hot`, {headers}).end()
  // A refused socket is destroyed without a reply, which the client meets as an error.
  const met = await Promise.race(
    ['upgrade', 'error'].map(event => new Promise(resolve => asked.once(event, () => resolve(event)))),
  )
  expect(met).toBe(outcome)
  // An upgraded connection would otherwise stay open after the test.
  asked.destroy()
})
