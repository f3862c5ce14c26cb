import {networkState} from '~/platform/networkState'
import {checkNetworkConnection, setFailureToast} from './checkNetworkConnection'

test.each([
  [true, true, 0],
  [false, false, 1],
  [null, false, 1],
])('a phone whose connection is %j counts as online: %s', async (isConnected, isOnline, toasts) => {
  const showToast = jest.fn()
  setFailureToast(showToast)
  jest.spyOn(networkState, 'read').mockResolvedValue({type: 'unknown', isConnected, details: null})
  expect(await checkNetworkConnection()).toBe(isOnline)
  expect(showToast).toHaveBeenCalledTimes(toasts)
})
