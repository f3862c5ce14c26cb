/*
 * Checks that a request ends with the account that made it: once the account has changed, its
 * answer, its failure and its retries reach nobody and leave the next login alone. The app's
 * network code talks to a stand whose rules hold, spoil or drop an answer, and the stand's journal
 * tells how often a request arrived. The browser's drivers are imported first, as they have to be
 * in place before the network code loads.
 */
import './browserDrivers'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {removeTokens} from '@vandro/network/session/AuthTokenService'
import {isSessionEnding} from '@vandro/network/session/watchSession'
import {LIST_TAGS, useOrderRefuseMutation} from '~/entities/ke-orders-entity'
import {requestRefuse} from '~/modules/orders/snippet/refusal/refuseRequests'
import {appOnStand, until} from './appOnStand'

const {stand, signIn, logOut, onRefusedSession} = appOnStand()

const variables = {orderId: '1', refuseIds: [], source: 'BOARD_QUICKLY' as const}
/**
 * `fetcher` returns a function that sends the mutation, so no component or hook is needed here.
 */
const refuse = () => useOrderRefuseMutation.fetcher(variables)()
const refuseByFetchGQL = () => fetchGQL({query: useOrderRefuseMutation.document, variables}, {}, {}, true)
const getProfile = () => fetchKeApiV2('getProfile')
const timesAsked = (name: string) => stand().journal.entries.filter(entry => entry.name === name).length

/**
 * The removal is started but not awaited before the next account signs in, so the old tokens go
 * while the new one comes.
 */
async function changeAccount() {
  const removal = removeTokens()
  forgetAccount()
  await Promise.all([removal, signIn('andrey')])
}

test.each([
  ['a slow 401 of the gateway', 'OrderRefuse', refuse, {status: 401}],
  ['a slow 401 through fetchGQL', 'OrderRefuse', refuseByFetchGQL, {status: 401}],
  ['a slow 401 of the mobile API', 'getProfile', getProfile, {status: 401}],
  ['a late "Access denied"', 'OrderRefuse', refuse, {errors: [{message: 'Access denied'}]}],
  ['a slow answer of the gateway', 'OrderRefuse', refuse, {}],
  ['a slow answer of the mobile API', 'getProfile', getProfile, {}],
])(
  '%s reaches nobody, and neither repeats the request for the next account nor logs it out',
  async (_what, name, send, rule) => {
    await signIn('marina')
    stand().rules.add({name, hold: true, times: 1, ...rule})
    const call = send()
    // The account may change only once the stand has the request. Any sooner, and it might never
    // leave, which is another test.
    await until(() => timesAsked(name) === 1)
    await changeAccount()
    stand().rules.release()

    await expect(call).rejects.toMatchObject({name: 'LoggedOutError'})
    expect(timesAsked(name)).toBe(1)
    expect(logOut).not.toHaveBeenCalled()
    expect(onRefusedSession).not.toHaveBeenCalled()
  },
)

test.each([
  ['OrderRefuse', refuse],
  ['getProfile', getProfile],
])('%s made just before the log-out never leaves', async (name, send) => {
  await signIn('marina')
  // Caught at once: the failure may come while the account is still changing, and would count as
  // unhandled before anyone awaits it.
  const failure = send().catch(error => error)
  await changeAccount()

  expect(await failure).toMatchObject({name: 'LoggedOutError'})
  expect(timesAsked(name)).toBe(0)
})

test.each([
  ['the gateway', refuse],
  ['the gateway through fetchGQL', refuseByFetchGQL],
  ['the mobile API', getProfile],
])('what is asked of %s when nobody is signed in disturbs no login', async (_what, send) => {
  await expect(send()).rejects.toMatchObject({name: 'LoggedOutError'})
  expect(logOut).not.toHaveBeenCalled()
  expect(onRefusedSession).not.toHaveBeenCalled()
  expect(isSessionEnding()).toBe(false)
})

test('a retry that was waiting ends with its account', async () => {
  await signIn('marina')
  stand().rules.add({name: 'getProfile', drop: 'before', times: 1})
  // The retry's own warning sets off the change of account, between the first attempt and a
  // second.
  const logger = {warn: () => void changeAccount(), error: jest.fn()}

  const call = retry(getProfile, {...retryOnNetworkErrorDefaultConfig, retryDelay: 1, logger})()

  await expect(call).rejects.toMatchObject({name: 'LoggedOutError'})
  expect(timesAsked('getProfile')).toBe(1)
})

// Neither a null field nor a null `success` inside it may pass for an order that was refused.
test.each([[{orderRefuse: null}], [{orderRefuse: {success: null}}]])(
  '%j is no refusal of an order',
  async data => {
    await signIn('marina')
    stand().rules.add({name: 'OrderRefuse', data})
    expect(await requestRefuse('1', {tags: LIST_TAGS, message: ''}).isRefused).toBe(false)
  },
)
