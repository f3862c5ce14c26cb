import {QueryObserver} from '@tanstack/react-query'
import {GqlError} from '@vandro/network/gql/gqlErrors'
import {ApiV2Error, ErrorWithLogLevel} from '@vandro/network/mobileApi/apiErrors'
import {LoggedOutError} from '@vandro/network/networkErrors'
import {noteSessionRefused, noteSignIn} from '@vandro/network/session/watchSession'
import {sleep} from '@vandro/utils'
import {forgetAccount} from '../account/accountState'
import {loadAnew, queryCache} from './queryCache'

const ask = jest.fn<Promise<string>, []>()
let leave: () => void

/** A screen that reads the answer. */
function open() {
  const screen = new QueryObserver(queryCache, {queryKey: ['orders'], queryFn: ask})
  leave = screen.subscribe(() => {})
  return screen
}

beforeEach(() => {
  jest.useFakeTimers()
  ask.mockReset().mockRejectedValue(new Error('Network request failed'))
  noteSignIn()
})
afterEach(() => {
  leave()
  queryCache.clear()
  jest.useRealTimers()
})

test('a lost answer is asked for again, and a server that stays silent four times in all', async () => {
  ask.mockRejectedValueOnce(new Error('Network request failed')).mockResolvedValueOnce('answer')
  const screen = open()
  await jest.advanceTimersByTimeAsync(1000)
  expect(screen.getCurrentResult().data).toBe('answer')

  void screen.refetch()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(ask).toHaveBeenCalledTimes(2 + 4)
})

test('what changes during a load is asked for anew, and whoever waits gets the last answer', async () => {
  const answerAfter = (seconds: number, answer: string) => sleep(seconds * 1000).then(() => answer)
  for (const answer of ['before', 'between', 'after']) ask.mockReturnValueOnce(answerAfter(8, answer))
  const screen = open()
  const seen: unknown[] = []
  for (let change = 0; change < 2; change++)
    void loadAnew({queryKey: ['orders']}).then(() => seen.push(screen.getCurrentResult().data))
  await jest.advanceTimersByTimeAsync(20_000)
  expect(seen).toEqual(['after', 'after'])
})

test.each([
  ['after a refusal by the gateway', () => ask.mockRejectedValue(new GqlError([{message: 'No such order'}]))],
  [
    'after a refusal by the mobile API',
    () => ask.mockRejectedValue(new ApiV2Error({id: 7, detail: 'Анкета закрыта'})),
  ],
  [
    'after a refusal of the mobile API with status 403',
    () => ask.mockRejectedValue(new ErrorWithLogLevel('Нельзя', 'info')),
  ],
  ['after a log-out', () => ask.mockRejectedValue(new LoggedOutError())],
  [
    'with a refused session',
    () =>
      ask.mockImplementation(async () => {
        noteSessionRefused()
        throw new Error('Access denied')
      }),
  ],
])('nothing is repeated %s', async (_when, fail) => {
  fail()
  open()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(ask).toHaveBeenCalledTimes(1)
})

test('a log-out ends the wait for a repeat', async () => {
  open()
  await jest.advanceTimersByTimeAsync(500)
  forgetAccount()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(ask).toHaveBeenCalledTimes(1)
})
