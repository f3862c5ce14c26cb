/*
 * Checks how calls to the mobile API are built, which headers they carry and how answers become
 * data or errors. Most tests send a real request to a stand, where a rule sets the status, errors
 * or data for one method, and `lastRequest` shows what came in. The form is instead built without
 * sending and read back by the stand's own parser. Failures are looked at as error objects and as
 * the text that `getMessageFromError` gives for them.
 */
import './browserDrivers'
import {getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {buildApiV2Request} from '@vandro/network/mobileApi/apiV2Request'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {AuthorizationPolicy} from '@vandro/network/mobileApi/apiV2Types'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import type {MobileMethod, NoData} from '@vandro/network/mobileApi/mobileContract'
import {readMobileCall} from '../transports/mobileApi'
import {appOnStand} from './appOnStand'

const {REQUIRED, OPTIONAL, NONE} = AuthorizationPolicy
const {stand, signIn, lastRequest, logger, onRefusedSession} = appOnStand()

test('a method gives its data, and the request names the app', async () => {
  const token = await signIn('marina')

  expect(await apiV2RequestCreator('getKeToken')()).toEqual({result: expect.any(String)})
  expect(lastRequest()?.headers).toMatchObject({
    authorization: `JWT ${token}`,
    accept: 'application/json',
    'x-warp-consumer': 'MOBILE',
    'x-warp-ui-type': 'ANDROID',
    'x-warp-ui-app': 'RNMOBKE',
    'x-warp-app-id': 'KE',
  })
})

test('a form holds the call as the server reads it, and then its file', async () => {
  const picture = {uri: 'data:image/png,pixels', name: 'me.png', type: 'image/png'}
  const {body} = await buildApiV2Request('loadAvatar', {crop: 1}, {key: 'avatar', data: picture})

  // Fixes the order of the keys too, with `meta` before `data`. The version numbers are matched by
  // pattern, so a new release of the app does not break the test.
  expect(body.get('request')).toMatch(
    /^{"meta":{"method":"loadAvatar","store_src":"googleplay","ui_type":"ANDROID","ui_app":"RNMOBKE","ui_ver":"[\d.]+","ui_os":34,"codepush_version":"[\w-]+","native_version":"[\d.]+"},"data":{"crop":1}}$/,
  )
  // `Response` encodes the form as multipart and puts the boundary into its content type. The
  // parser needs both, as it cannot split the body without the boundary.
  const sent = new Response(body)
  const {files} = await readMobileCall(
    Buffer.from(await sent.arrayBuffer()),
    sent.headers.get('content-type') ?? '',
  )
  expect([files.avatar?.name, await files.avatar?.text()]).toEqual(['me.png', 'pixels'])
})

// The two OPTIONAL rows differ only in the sign-in: the session goes along when there is one. NONE
// leaves it out even then, and the app's headers come and go with it.
test.each([
  ['REQUIRED', REQUIRED, true, true],
  ['OPTIONAL', OPTIONAL, true, true],
  ['OPTIONAL', OPTIONAL, false, false],
  ['NONE', NONE, true, false],
])(
  '%s (%i), signed in: %s, goes with the session and the headers of the app: %s',
  async (_, policy, isSignedIn, has) => {
    if (isSignedIn) await signIn('marina')
    await fetchKeApiV2('logAnalytics', {events: '[]'}, null, policy)

    const headers = lastRequest()?.headers ?? {}
    expect(['authorization' in headers, 'x-warp-consumer' in headers]).toEqual([has, has])
  },
)

// A status of 200 does not save an answer that has errors. Only the 500 with a `detail` gives a
// text to show; a title alone, or the `detail` of a 403, gives null.
test.each([
  [200, {id: 5, title: 'Bad'}, {name: 'ApiV2Error', code: '5', message: 'Bad', logLevel: undefined}, null],
  [
    500,
    {id: 5, title: 'Bad', detail: 'Заказ закрыт', type: 'warn'},
    {name: 'ApiV2Error', code: 'CAN_PRINT_MSG', title: 'Bad', logLevel: 'warn'},
    'Заказ закрыт',
  ],
  [
    403,
    {detail: 'Нельзя', compoundDetail: 'Пополните баланс'},
    {name: 'ErrorWithLogLevel', message: 'Нельзя', logLevel: 'info', compoundMessage: 'Пополните баланс'},
    null,
  ],
])('status %i with %j fails, and ends no session', async (status, item, expected, shown) => {
  await signIn('marina')
  stand().rules.add({name: 'onAppInactive', status, errors: [item]})

  // Turns the rejection into a value. A call that succeeded would put its data here and fail the
  // match below.
  const error = await apiV2RequestCreator('onAppInactive')().catch(failure => failure)

  expect(error).toMatchObject(expected)
  expect(getMessageFromError(error)).toBe(shown)
  expect(onRefusedSession).not.toHaveBeenCalled()
})

test.each([
  [500, undefined],
  [500, []],
  [403, []],
  [429, undefined],
])('status %i with the errors %j is no success, whatever data come with it', async (status, errors) => {
  // The rule sends `result: 'ok'` along with the bad status, so a check that looked only at the
  // data or for a filled error list would take it for a success.
  await signIn('marina')
  stand().rules.add({name: 'onAppInactive', status, errors, data: {result: 'ok'}})

  const error = await fetchKeApiV2('onAppInactive').catch(failure => failure)

  expect(error).toMatchObject({name: 'ApiError', code: String(status)})
  expect(getMessageFromError(error)).toBeNull()
  expect(onRefusedSession).not.toHaveBeenCalled()
})

describe('an answer that is no JSON', () => {
  // 2006 characters long, so the log's limit shows: `deleteProfile` keeps the first 1000, while
  // the other three methods log an empty `resp`.
  const page = `<html>${'.'.repeat(2000)}`
  function call(method: string, data: object, isLogged?: boolean) {
    stand().rules.add({name: '/proxy', status: 502, data: page})
    return fetchKeApiV2(method as MobileMethod, data as NoData, null, NONE, `${stand().url}/proxy`, isLogged)
  }

  test.each([
    ['deleteProfile', page.slice(0, 1000)],
    ['getKeToken', ''],
    ['getSumSubSdk', ''],
    ['getSumSubAccessToken', ''],
  ])('of %s is logged without secrets', async (method, resp) => {
    const data = {pin: '1234', reason: 'переезд', cards: [{payInfo: {number: 1}, token: 't', password: 'p'}]}
    await expect(call(method, data)).rejects.toThrow(/JSON/)

    // Masking reaches into arrays and nested objects. `payInfo` is replaced as a whole, and a
    // harmless field such as `reason` stays readable.
    const hidden = {pin: '***', reason: 'переезд', cards: [{payInfo: '***', token: '***', password: '***'}]}
    expect(logger.error.mock.calls).toEqual([
      [
        {tags: ['KE_CORE'], msgData: {error: expect.anything(), status: 502, resp, data: hidden}},
        `${method} parse json error`,
      ],
    ])
  })

  test('is not logged when the caller says so', async () => {
    // The flag silences only the log; the caller still gets the error.
    await expect(call('checkUpdates', {}, false)).rejects.toThrow(/JSON/)
    expect(logger.error).not.toHaveBeenCalled()
  })
})
