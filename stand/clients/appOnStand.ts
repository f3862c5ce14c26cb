import {setTimeout} from 'node:timers/promises'
import {setupKeApi} from '@vandro/network/mobileApi/setupKeApi'
import {AuthTokenService, removeTokens, setToken} from '@vandro/network/session/AuthTokenService'
import {setupNetwork} from '@vandro/network/setupNetwork'
import type {SampleAccount} from '../accounts'
import {type Stand, startStand} from '../startStand'

/** Goes by the real clock, which no test moves, and waits as long as a busy machine may take. */
export async function until(isDone: () => unknown) {
  const signal = AbortSignal.timeout(60_000)
  while (!isDone()) await setTimeout(2, undefined, {signal})
}

/** The app's own network code against a real stand. Each test starts on a fresh stand, with nobody signed in. */
export function appOnStand() {
  let stand: Stand
  const logger = {debug: jest.fn(), info: jest.fn(), warn: jest.fn(), error: jest.fn()}
  const logOut = jest.fn(async () => {})
  const onRefusedSession = jest
    .spyOn(AuthTokenService, 'unauthorizedExceptionHandlerDebounced')
    .mockReturnValue()

  beforeAll(async () => {
    stand = await startStand({appFolder: __dirname})
    process.env.EXPO_PUBLIC_API_ORIGIN = stand.url
    setupNetwork(logger, logOut)
    setupKeApi(logOut)
  })
  beforeEach(async () => {
    stand.reset()
    jest.clearAllMocks()
    await removeTokens()
  })
  afterAll(() => stand.close())

  return {
    logger,
    logOut,
    onRefusedSession,
    stand: () => stand,
    /** What the stand was asked, as "name status". */
    asked: () => stand.journal.entries.map(({name, status}) => `${name} ${status}`),
    lastRequest: () => stand.journal.entries.at(-1),
    async signIn(name: SampleAccount) {
      const token = stand.signIn(name)
      await setToken(token)
      return token
    },
  }
}
