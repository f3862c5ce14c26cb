import {type AnswerText, ask, askAnew, sendChange} from './underWay'

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  askAnew()
  jest.useRealTimers()
})

/** A server that answers when told to. */
function createServer() {
  const requests: {answer(body: string): void; fail(error: Error): void; signal?: AbortSignal}[] = []
  const send = (signal?: AbortSignal) =>
    new Promise<AnswerText>((resolve, reject) => {
      requests.push({answer: body => resolve({status: 200, body}), fail: reject, signal})
      signal?.addEventListener('abort', () => reject(new Error('The connection was closed')))
    })
  return {requests, send}
}

test('the same question shares the answer under way, and its failure; another one goes by itself', async () => {
  const {requests, send} = createServer()
  const balance = [ask('balance', send), ask('balance', send)]
  const orders = [ask({page: 1}, send), ask({page: 2}, send)]
  expect(requests).toHaveLength(3)

  requests[0]?.answer('100')
  expect(await Promise.all(balance)).toEqual([
    {status: 200, body: '100'},
    {status: 200, body: '100'},
  ])
  for (const request of requests) request.fail(new Error('Network request failed'))
  await expect(Promise.all(orders)).rejects.toThrow('Network request failed')

  void ask('balance', send)
  expect(requests).toHaveLength(4)
})

test.each<[string, (send: () => Promise<AnswerText>) => unknown, number]>([
  ['a change has begun since', send => void sendChange(send), 0],
  ['a person asks again', askAnew, 0],
  ['the answer is so late that its connection may be dead', () => {}, 10_000],
])('a question goes by itself when %s', async (_when, act, passed) => {
  const {requests, send} = createServer()
  const early = ask('balance', send)
  act(createServer().send)
  jest.advanceTimersByTime(passed)
  const late = ask('balance', send)
  const later = ask('balance', send)
  expect(requests).toHaveLength(2)

  // Whoever asks after the second still shares that one, although the first has ended.
  requests[0]?.answer('100')
  expect((await early).body).toBe('100')
  const last = ask('balance', send)
  requests[1]?.answer('40')
  expect((await Promise.all([late, later, last])).map(({body}) => body)).toEqual(['40', '40', '40'])
  expect(requests).toHaveLength(2)
})

test.each(['answered', 'lost'])(
  'an answer that was asked for during a change is shared with nobody once the change is %s',
  async end => {
    const {requests, send} = createServer()
    const change = sendChange(send)
    void ask('balance', send)
    if (end === 'answered') requests[0]?.answer('')
    else requests[0]?.fail(new Error('No answer'))
    await change.catch(() => {})
    void ask('balance', send)
    expect(requests).toHaveLength(3)
  },
)

test('one who leaves takes the answer from nobody, and the last one ends the request', async () => {
  const {requests, send} = createServer()
  const callers = [new AbortController(), new AbortController()]
  const [first, second] = callers.map(({signal}) => ask('balance', send, signal))

  callers[0]?.abort()
  await expect(first).rejects.toMatchObject({name: 'AbortError'})
  expect(requests[0]?.signal?.aborted).toBe(false)

  callers[1]?.abort()
  await expect(second).rejects.toMatchObject({name: 'AbortError'})
  expect(requests[0]?.signal?.aborted).toBe(true)

  // Nobody joins a request that was given up, nor sends one for somebody who has left.
  void ask('balance', send)
  await expect(ask('balance', send, callers[0]?.signal)).rejects.toMatchObject({name: 'AbortError'})
  expect(requests).toHaveLength(2)
})
