/*
 * Checks in the browser driver that a request changes only what is "denied", and that the hand
 * refuses unknown names.
 */
import {tellAnswer} from '../recorder'
import {permissions, permissionsHand} from './index.web'

test('the specialist is asked only for what is denied, and answers as told', async () => {
  permissionsHand.permission('camera', 'denied')
  permissionsHand.permission('notifications', 'blocked')

  expect(await permissions.request('camera', 'photos')).toEqual({camera: 'denied', photos: 'granted'})

  tellAnswer('permissions', 'request', 'granted')
  // The first request left the camera "denied", so it is asked again and takes the new answer. The
  // notifications are "blocked" and keep that, though "granted" was told.
  expect(await permissions.request('camera', 'notifications')).toEqual({
    camera: 'granted',
    notifications: 'blocked',
  })
  expect(await permissions.check('camera')).toEqual({camera: 'granted'})
})

test('a misspelled name is an error, not a setting without effect', () => {
  expect(() => permissionsHand.permission('camra', 'denied')).toThrow('No permission "camra"')
})
