/*
 * Checks what signing in and out does with pushes: whether links open and whether the controller
 * is told to bind or unbind the phone. The session is set through the real token service, while
 * the controller's requests and the opening of links are replaced.
 */
import {configureStore} from '@reduxjs/toolkit'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {removeTokens, setToken} from '@vandro/network/session/AuthTokenService'
import {handleDeepLink} from '~/entities/deep-links'
import {connectToNotifications} from './connectToNotifications'
import {disconnectNotifications} from './disconnectNotifications'
import {NotificationController} from './NotificationController'

// Gives back a thunk, since the real store would refuse to dispatch undefined.
jest.mock('~/entities/deep-links', () => ({handleDeepLink: jest.fn(() => () => {})}))

const dispatch = configureStore({reducer: () => ({})}).dispatch as AppDispatch
const sendLogin = jest.spyOn(NotificationController, 'sendLogin').mockReturnValue()
const sendLogout = jest.spyOn(NotificationController, 'sendLogout').mockResolvedValue()
const opened = () => jest.mocked(handleDeepLink).mock.calls.flat()

// Clears the recorded calls but keeps the replaced implementations, which a reset would drop.
beforeEach(() => jest.clearAllMocks())

test('without a session no link opens and the servers hear nothing', async () => {
  const onNoSession = jest.fn()
  await removeTokens()
  await dispatch(connectToNotifications('kedesk-app://a'))
  await disconnectNotifications(onNoSession)
  expect(opened()).toEqual([])
  expect(sendLogin).not.toHaveBeenCalled()
  expect(sendLogout).not.toHaveBeenCalled()
  expect(onNoSession).toHaveBeenCalled()
})

test("after two logins each of the controller's links opens once", async () => {
  await setToken('session')
  await dispatch(connectToNotifications('kedesk-app://a'))
  await dispatch(connectToNotifications())
  // An empty link is dropped by the controller and never reaches the listener.
  NotificationController.handleDeeplink('')
  NotificationController.handleDeeplink('kedesk-app://b')
  // The listener is added once for the whole script. Were it added at each login, b would be
  // opened twice here.
  expect(opened()).toEqual(['kedesk-app://a', 'kedesk-app://b'])
  expect(sendLogin).toHaveBeenCalledTimes(2)
})
