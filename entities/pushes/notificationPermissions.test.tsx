/*
 * Runs `requestNotificationPermissions` from different starting statuses, with the status and the
 * specialist's answer set by hand through the web permissions. It checks both the result and
 * whether the system was asked.
 */
import type {PermissionStatus} from '~/platform/permissions/contract'
import {permissions, permissionsHand} from '~/platform/permissions/index.web'
import {tellAnswer} from '~/platform/recorder'
import {requestNotificationPermissions} from './notificationPermissions'

beforeEach(() => localStorage.clear())
// Takes the spy off `request`, so calls from one row aren't counted in the next.
afterEach(() => jest.restoreAllMocks())

test.each<[status: PermissionStatus, answer: PermissionStatus | null, mayShow: boolean]>([
  // Android says only when it is asked that it asks no more.
  ['blocked', 'granted', false],
  ['limited', null, true],
  ['unavailable', null, true],
  ['denied', 'granted', true],
  ['denied', 'blocked', false],
])('"%s", with the answer %s where the specialist is asked', async (status, answer, mayShow) => {
  // The spy has no implementation of its own, so the call still goes through and gets the answer
  // told below.
  const request = jest.spyOn(permissions, 'request')
  permissionsHand.permission('notifications', status)
  tellAnswer('permissions', 'request', answer)
  expect(await requestNotificationPermissions()).toBe(mayShow)
  expect(request).toHaveBeenCalledTimes(answer ? 1 : 0)
})
