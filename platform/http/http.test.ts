import {createServer} from 'node:http'
import type {AddressInfo} from 'node:net'
import {createPatience} from '../patience'
import {httpFetch} from '.'
import {NoAnswerError} from './contract'
import {fetchFailure} from './fetchFailure'
import {noteReturn} from './noteReturn'
import {noteFile, withinLimit} from './withinLimit'

const url = 'http://127.0.0.1/orders'

function aborted(reason?: unknown) {
  const controller = new AbortController()
  controller.abort(reason)
  return {signal: controller.signal}
}

test.each([
  ['a phone', new TypeError('Network request failed'), undefined],
  ['Chromium', new TypeError('Failed to fetch'), undefined],
  ['Firefox', new TypeError('NetworkError when attempting to fetch resource.'), undefined],
  ['Safari', new TypeError('Load failed'), {method: 'POST', body: '{}'}],
])('a lost connection on %s is told in the words that callers know', (_engine, failure, init) => {
  expect(fetchFailure(failure, url, init)).toMatchObject({
    name: 'TypeError',
    message: 'Network request failed',
  })
})

test('a phone that waits no longer itself has lost only the answer, as after the limit here', () => {
  const failure = new TypeError('Network request timed out')
  expect(fetchFailure(failure, url)).toBeInstanceOf(NoAnswerError)
})

test.each([
  ['by its name', new DOMException('signal is aborted without reason', 'AbortError'), undefined],
  ['with a text for a reason', 'too slow', aborted('too slow')],
  ['by a time limit', new DOMException('signal timed out', 'TimeoutError'), aborted()],
  ['while the connection went away', new TypeError('Failed to fetch'), aborted()],
])('a request aborted %s fails with an "AbortError"', (_how, failure, init) => {
  const error = fetchFailure(failure, url, init)
  expect(error).toBeInstanceOf(Error)
  expect(error).toMatchObject({name: 'AbortError'})
})

test('a request that can never be sent is no lost connection', async () => {
  await expect(httpFetch('http://')).rejects.not.toThrow('Network request failed')
  await expect(httpFetch(url, {method: 'GET', body: 'x'})).rejects.not.toThrow('Network request failed')
})

test('a server that hangs up is a lost connection', async () => {
  const server = createServer(request => request.socket.destroy()).listen(0, '127.0.0.1')
  await new Promise(listening => server.once('listening', listening))
  const {port} = server.address() as AddressInfo
  try {
    await expect(httpFetch(`http://127.0.0.1:${port}/`)).rejects.toThrow(/^Network request failed$/)
  } finally {
    server.close()
  }
})

test('an answer after a failure ends the pauses of what repeats by itself, one of another server does not', async () => {
  const patience = createPatience()
  patience.fail()
  const answers = [new TypeError('Network request failed'), 'other', 'same']
  const send = noteReturn(async () => {
    const answer = answers.shift()
    if (answer instanceof Error) throw answer
    return new Response(answer as string)
  })
  await expect(send(url)).rejects.toThrow()
  await send('http://other.example/')
  expect(patience.isOver()).toBe(false)
  await send(`${url}/7`)
  expect(patience.isOver()).toBe(true)
})

describe('a request that gets no answer', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  const send = withinLimit(
    (_url, init) =>
      new Promise((_, reject) => {
        const end = () => reject(new DOMException('', 'AbortError'))
        if (init?.signal?.aborted) end()
        else init?.signal?.addEventListener('abort', end)
      }),
  )

  /** Sends it, and gives what it has ended with after so many seconds. */
  function endOf(body: string | FormData) {
    const onEnd = jest.fn()
    send(url, {method: 'POST', body}).catch(onEnd)
    return async (seconds: number) => {
      await jest.advanceTimersByTimeAsync(seconds * 1000)
      return onEnd.mock.calls.flat()
    }
  }

  test.each(['text', new FormData()])('fails like a lost connection, also one in a form', async body => {
    const endAfter = endOf(body)
    expect(await endAfter(29)).toEqual([])
    expect(await endAfter(1)).toEqual([expect.any(NoAnswerError)])
  })

  let sent: Upload[] = []
  class Upload {
    upload = {onprogress() {}}
    onabort() {}
    open() {}
    abort = () => this.onabort()
    send = () => sent.push(this)
  }

  function sendPhotos(count: number) {
    sent = []
    Object.assign(globalThis, {XMLHttpRequest: Upload})
    return Array.from({length: count}, () => {
      const form = new FormData()
      noteFile(form)
      return endOf(form)
    })
  }

  test('fails with its files once nothing has moved for five minutes, also of the uploads that it waits for', async () => {
    const [endOfFirst, endOfSecond] = sendPhotos(2)

    for (let progress = 0; progress < 3; progress++) {
      expect(await endOfFirst?.(299)).toEqual([])
      sent[0]?.upload.onprogress()
    }
    expect(await endOfSecond?.(299)).toEqual([])
    expect(await endOfSecond?.(1)).toEqual([expect.any(NoAnswerError)])
    expect(await endOfFirst?.(0)).toEqual([expect.any(NoAnswerError)])
  })

  test('has its time from when it leaves: a phone sends five at once, and the sixth after an answer', async () => {
    let answer = () => {}
    void withinLimit(() => new Promise(resolve => (answer = () => resolve(new Response()))))(url)
    const [, , , endOfFifth, endOfSixth] = Array.from({length: 5}, () => endOf('text'))
    await endOfSixth?.(20)
    answer()
    expect(await endOfFifth?.(10)).toEqual([expect.any(NoAnswerError)])
    expect(await endOfSixth?.(19)).toEqual([])
    expect(await endOfSixth?.(1)).toEqual([expect.any(NoAnswerError)])
  })

  test('waits behind five photos for as long as one of them moves', async () => {
    const [endOfPhoto] = sendPhotos(5)
    const endAfter = endOf('text')
    await endAfter(20)
    sent[0]?.upload.onprogress()
    expect(await endAfter(29)).toEqual([])
    expect(await endAfter(1)).toEqual([expect.any(NoAnswerError)])
    await endOfPhoto?.(300)
  })

  test('can still be aborted', async () => {
    const caller = new AbortController()
    const sent = send(url, {signal: caller.signal})
    caller.abort()
    await expect(sent).rejects.toMatchObject({name: 'AbortError'})
    await expect(send(url, {signal: caller.signal})).rejects.toMatchObject({name: 'AbortError'})
  })
})
