/*
 * Follows records from `logToCrashlytics` to the calls that the platform's recorder keeps for the
 * crash reporter. The cases cover a plain log line, an error whose surroundings cannot be read,
 * the naming of the user, and a burst of records that share one route question.
 */
import {createManageablePromise, sleep} from '@vandro/utils'
import {networkState} from '~/platform/networkState'
import {recordedCalls} from '~/platform/recorder'
import {setAppSources} from '../appSources'
import {logToCrashlytics} from './logToCrashlytics'

/**
 * Gives the first argument of each recorded call with this name, in the order of the calls.
 */
const asked = (operation: string) =>
  recordedCalls('crashReporter')
    .filter(call => call.operation === operation)
    .map(({args}) => args[0])

beforeEach(() => {
  // Setting the length empties the recorder's own array; a new array would leave the old calls in
  // place.
  recordedCalls('crashReporter').length = 0
  // An empty profile id makes `reportUser` return early, so `setUserId` is called only where a
  // test gives an id.
  setAppSources({getProfileId: () => '', getCurrentRoute: async () => ({name: 'Orders'})})
})

test('a warning is a line of the log, under the keys of this moment', async () => {
  await logToCrashlytics({msgData: {orderId: 5}}, 'Order. slow')
  expect(asked('log')).toEqual(['Order. slow {"orderId":5}'])
  expect(asked('recordError')).toEqual([])
  expect(asked('setKeys')).toMatchObject([
    {
      'uiSubVersion.failedInstall': 'false',
      networkInfo: '{"type":"wifi","isConnected":true,"isConnectionExpensive":false,"cellularGeneration":""}',
      currentScreen: 'Orders',
      msgData: '{"orderId":5}',
    },
  ])
})

test('an error is recorded even when its details, the network, the screen and the profile cannot be read', async () => {
  const fail = () => {
    throw new Error('unreadable')
  }
  // The profile throws at once and the route rejects. Both must be swallowed on the way, or the
  // error itself would not be recorded.
  setAppSources({getProfileId: fail, getCurrentRoute: async () => fail()})
  jest.spyOn(networkState, 'read').mockRejectedValueOnce(new Error('unreadable'))
  // The error inside `msgData` wins over the outer one, so the keys say RangeError.
  const error = new RangeError('inner')
  const msgData: Record<string, unknown> = {error}
  // The cycle makes `JSON.stringify` throw, which brings out the fallback text.
  msgData.self = msgData

  await logToCrashlytics({error: new Error('outer'), msgData}, 'Order. failed', true)
  expect(asked('recordError')).toEqual(['Order. failed'])
  expect(asked('setKeys')).toMatchObject([
    {
      name: 'RangeError',
      stackTrace: error.stack,
      networkInfo: '{"type":"unknown","errorMsg":"unreadable"}',
      msgData: 'Logger serialize error (data will miss)',
    },
  ])
})

test('the user is named when the profile changes, and stays after a log-out', async () => {
  // The second 'anna' equals the id already reported and '' is skipped, so four records give two
  // calls. The reported id lives in the module and outlasts a test: a test before this one that
  // reported 'anna' would break the count.
  for (const id of ['anna', 'anna', '', 'oleg']) {
    setAppSources({getProfileId: () => id})
    await logToCrashlytics({}, 'line')
  }
  expect(asked('setUserId')).toEqual(['PROFILE anna', 'PROFILE oleg'])
})

test('records wait for the navigation with one question between them', async () => {
  const route = createManageablePromise<{name: string}>()
  const getCurrentRoute = jest.fn(() => route.promise)
  setAppSources({getCurrentRoute})
  const reports = ['a', 'b', 'c'].map(message => logToCrashlytics({}, message))
  // Lets the three records run up to the open question. Their keys wait for the route, so no line
  // is logged yet.
  await sleep(0)
  expect(asked('log')).toEqual([])

  route.res({name: 'Orders'})
  await Promise.all(reports)
  expect(asked('log')).toHaveLength(3)
  expect(getCurrentRoute).toHaveBeenCalledTimes(1)
})
