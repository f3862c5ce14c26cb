/*
 * Runs the socket against a real socket.io server on this machine, with the timers faked so that
 * pauses between attempts take no time. The callbacks of a connection write what happens into
 * `events` as short texts. A test waits for such a text with `until`, moves the clock where a
 * pause is due, and goes on.
 */
import {createServer} from 'node:http'
import type {AddressInfo} from 'node:net'
import {Server} from 'socket.io'
import {socket} from '.'
import type {Connection} from './contract'
import {socketAddress} from './socketAddress'

test.each([
  ['https://rtp.example.com/socket.io', 'https://rtp.example.com', '/socket.io'],
  ['https://rtp.example.com:8443/rtp/socket.io/', 'https://rtp.example.com:8443', '/rtp/socket.io/'],
  ['http://localhost:8080', 'http://localhost:8080', '/socket.io'],
])('the address %s is the server %s with the path %s', (endpoint, origin, path) => {
  expect(socketAddress(endpoint)).toEqual({origin, path})
})

describe('a connection', () => {
  let server: Server
  let endpoint: string
  let connection: Connection | undefined
  let events: string[]
  let tell = () => {}

  beforeEach(async () => {
    // `setTimeout` is faked, but what Node's network code needs to move on stays real, or no
    // message would ever arrive.
    jest.useFakeTimers({doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'performance', 'Date']})
    const http = createServer()
    server = new Server(http, {path: '/rtp/socket.io'})
    // Port 0 lets the system pick a free one, so `endpoint` can be built only after this.
    await new Promise<void>(listening => http.listen(0, '127.0.0.1', listening))
    endpoint = `http://127.0.0.1:${(http.address() as AddressInfo).port}/rtp/socket.io`
    events = []
  })
  afterEach(async () => {
    connection?.close()
    await server.close()
    jest.useRealTimers()
  })

  function note(event: string) {
    events.push(event)
    tell()
  }
  function connect(auth: () => Promise<Record<string, unknown>>) {
    connection = socket.connect({
      endpoint,
      auth,
      onOpen: () => note('open'),
      onClose: reason => note(`close: ${reason}`),
      onFailure: (error, isRefusal) => note(`${isRefusal ? 'refusal' : 'failure'}: ${error.message}`),
      onMessage: (name, payload) => note(`${name}: ${payload}`),
    })
    return connection
  }
  // It looks at once, for an event that has already come, and then after each new one. There is
  // one `tell`, so one wait at a time.
  const until = (event: string) =>
    new Promise<void>(resolve => {
      tell = () => events.includes(event) && resolve()
      tell()
    })

  test('is tried again with a fresh token after a refusal, and after the server has ended it', async () => {
    server.use(({handshake}, next) =>
      next(handshake.auth.token === 'fresh' ? undefined : new Error('forbidden')),
    )
    server.on('connection', client => client.emit('MSG_HELLO', client.handshake.auth.token))
    // One for each attempt: the first is refused, the second opens the connection, the third opens
    // it again after the loss.
    const tokens = ['stale', 'fresh', 'fresh']
    connect(async () => ({token: tokens.shift()}))
    await until('refusal: forbidden')
    // The test resumes only after `fail` has returned, so the next attempt is already waiting out
    // its pause.
    jest.advanceTimersByTime(5000)
    await until('MSG_HELLO: fresh')
    // Otherwise the "open" of the first connection would satisfy the last wait.
    events = []
    server.disconnectSockets()
    await until('close: io server disconnect')
    // The connection was lost before the faked clock could call it steady, so this pause follows
    // two failures in a row and gets a longer jump.
    jest.advanceTimersByTime(80_000)
    await until('open')
  })

  test('answers a question, and fails it when the answer can no longer come', async () => {
    server.on('connection', client => {
      client.on('double', (number: number, answer: (doubled: number) => void) => answer(number * 2))
      client.on('silence', () => client.disconnect())
    })
    const {ask, close} = connect(async () => ({}))
    // The connection has only been asked for at this point, and a question is refused rather than
    // kept.
    await expect(ask('double', 4)).rejects.toThrow('not open')
    await until('open')
    await expect(ask('double', 4)).resolves.toBe(8)
    await expect(ask('silence', null)).rejects.toThrow()
    close()
    await expect(ask('double', 4)).rejects.toThrow('not open')
  })

  test('closed while it waits for the token says nothing more', async () => {
    let refuse = (_: Error) => {}
    const asked = new Promise<void>(resolve => {
      connect(() => {
        resolve()
        return new Promise((_, reject) => {
          refuse = reject
        })
      })
    })
    // The close has to fall between the question for the token and its answer.
    await asked
    connection?.close()
    refuse(new Error('no token'))
    // Gives the rejection time to reach the socket; without it the list would be empty whatever
    // the socket did.
    await new Promise(setImmediate)
    expect(events).toEqual([])
  })
})
