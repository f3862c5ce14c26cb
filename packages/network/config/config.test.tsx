/*
 * Checks which addresses come out when a stand is stored or when the getter gives little or fails,
 * and which build takes a session from its launch arguments. The stand hosts and the kind of build
 * are mocked, and `localStorage` is emptied before each test. A registered getter is module state
 * that outlives its test.
 */
import {launchArguments} from '~/platform/launchArguments'
import {networkLogger} from '../networkLogger'
import {getToken} from '../session/AuthTokenService'
import {adoptLaunchToken, setupNetwork} from '../setupNetwork'
import {getApiConfig, initNativeEndpointsHelpers, setApiConfig} from './apiConfig'
import {getServerConfig} from './serverConfig'

/**
 * Read at each call, so a test can change the kind of build halfway. Jest lets a hoisted mock
 * factory use an outer variable only if its name starts with `mock`.
 */
let mockIsForDevelopers = false
jest.mock('./buildSettings', () => ({
  ...jest.requireActual('./buildSettings'),
  getStandHosts: () => ['daily.example'],
  isBuildForDevelopers: () => mockIsForDevelopers,
}))

const BUILT_IN_GATE = 'http://localhost/warp/v2'
const setUp = () => setupNetwork({...networkLogger}, () => undefined)

beforeEach(() => {
  localStorage.clear()
  mockIsForDevelopers = false
})

// A released build takes only https on a listed host; developers may also use http and localhost.
// The host has to match as a whole, so one that merely begins with `daily.example` is refused. So
// are the address with a backslash, which can be read as leading to either host, and an array,
// which is no text.
test.each([
  ['https://daily.example/warp/v2', true, true],
  ['http://daily.example/warp/v2', false, true],
  ['http://localhost:8080/warp/v2', false, true],
  ['https://stranger.example/warp/v2', false, false],
  ['https://daily.example.stranger.example/', false, false],
  ['https://daily.example\\@stranger.example/', false, false],
  ['', false, false],
  [['https://daily.example/'], false, false],
])(
  'a stored gateway %j is used in a released build: %s, by developers: %s',
  async (GATE_ENDPOINT, ...expected) => {
    localStorage.setItem('qrCodeConfig', JSON.stringify({GATE_ENDPOINT}))
    const released = await getServerConfig()
    // Only the kind of build changes between the two reads, so a different result comes from it
    // alone.
    mockIsForDevelopers = true
    const developed = await getServerConfig()

    expect([released.GATE_ENDPOINT, developed.GATE_ENDPOINT]).toEqual(
      expected.map(isUsed => (isUsed ? GATE_ENDPOINT : BUILT_IN_GATE)),
    )
  },
)

// A number, a JSON null and broken JSON: each has to give the built-in gateway instead of an
// error.
test.each(['5', 'null', '{broken'])('a stored %s counts as no stand', async text => {
  localStorage.setItem('qrCodeConfig', text)
  expect((await getServerConfig()).GATE_ENDPOINT).toBe(BUILT_IN_GATE)
})

test('a stand moves what follows from its addresses, and neither the log nor the push sender', async () => {
  const stand = 'https://daily.example'
  // The log and push sender addresses are stored on purpose, to show that they have no effect.
  const stored = {GATE_ENDPOINT: `${stand}/warp/v2/`, LOG_API_V2: stand, PUSH_SENDER_API: stand}
  localStorage.setItem('qrCodeConfig', JSON.stringify(stored))
  setUp()

  // The stored gateway ends in a slash, yet `/graphql` follows it without a double one.
  expect(await getApiConfig()).toMatchObject({
    gqlApi: `${stand}/warp/v2/graphql`,
    analyticsV2Endpoint: `${stand}/warp/v2/analytics_v2`,
    rtpEndpoint: 'http://localhost/socket.io',
    logEndpoint: 'http://localhost/clientLogger',
  })
  expect((await getServerConfig()).PUSH_SENDER_API).toBe('http://localhost/api/pushsender')
})

// The store holds '/gate' and '/log' in every case, so the result tells who answered. Null lets
// the store through. Empty texts and a failure both give the built-in gateway, and the log address
// is left with its bare path.
test.each([
  ['gives null', async () => null, '/gate/graphql', '/log/clientLogger'],
  [
    'gives empty texts',
    async () => ({gateEndpoint: '', logEndpoint: ''}),
    `${BUILT_IN_GATE}/graphql`,
    '/clientLogger',
  ],
  ['fails', () => Promise.reject(new Error()), `${BUILT_IN_GATE}/graphql`, '/clientLogger'],
])('stored addresses, and a getter that %s', async (_what, getter, gqlApi, logEndpoint) => {
  initNativeEndpointsHelpers(getter, () => {})
  await setApiConfig({gateEndpoint: '/gate', rtpEndpoint: '/rtp', logEndpoint: '/log'})

  expect(await getApiConfig()).toMatchObject({gqlApi, logEndpoint})
})

test('only a build for developers takes a session from its launch arguments', async () => {
  // The launch argument is present for both calls, so the kind of build alone decides whether it
  // is adopted.
  jest.spyOn(launchArguments, 'text').mockReturnValue('launched')
  adoptLaunchToken()
  expect(await getToken()).toBeNull()

  mockIsForDevelopers = true
  adoptLaunchToken()
  expect(await getToken()).toBe('launched')
})
