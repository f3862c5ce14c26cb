/*
 * Checks the browser driver together with `rememberBlocked`: whom a request asks, and when a check
 * may tell of a refusal for good.
 */
import {tellAnswer} from '../recorder'
import type {PermissionStatus} from './contract'
import {permissions, permissionsHand} from './index.web'

// The last test needs a camera with no earlier answer, or its first "blocked" would already be
// remembered. The statuses in `kept` are not in this storage.
beforeEach(() => localStorage.clear())

test('the specialist is asked only for what is denied, and answers as told', async () => {
  permissionsHand.permission('camera', 'denied')
  permissionsHand.permission('notifications', 'blocked')

  expect(await permissions.request('camera', 'photos')).toEqual({camera: 'denied', photos: 'granted'})

  tellAnswer('permissions', 'request', 'granted')
  expect(await permissions.request('camera', 'notifications')).toEqual({
    camera: 'granted',
    notifications: 'blocked',
  })
  expect(await permissions.check('camera')).toEqual({camera: 'granted'})
})

test('a misspelled name is an error, not a setting without effect', () => {
  expect(() => permissionsHand.permission('camra', 'denied')).toThrow('No permission "camra"')
})

test('like Android, a browser tells of a refusal for good from the next request on, until the settings were open', async () => {
  const answersOf = async (status: PermissionStatus) => {
    permissionsHand.permission('camera', status)
    const asked = await permissions.request('camera')
    return [asked.camera, (await permissions.check('camera')).camera]
  }
  tellAnswer('permissions', 'request', 'blocked')
  // Android's word for a dialog that was merely closed.
  expect(await answersOf('denied')).toEqual(['blocked', 'denied'])

  // A plain refusal is noted as "some" answer. The camera set to "blocked" afterwards isn't asked,
  // but the request returns "blocked", which now replaces "some", and the check repeats it.
  tellAnswer('permissions', 'request', 'denied')
  expect(await answersOf('denied')).toEqual(['denied', 'denied'])
  expect(await answersOf('blocked')).toEqual(['blocked', 'blocked'])

  // The status itself is still "blocked". Opening the settings turns the remembered answer back to
  // "some", so the check reads "denied" until the next request finds out again.
  await permissions.openSettings('application')
  expect(await permissions.check('camera')).toEqual({camera: 'denied'})
  expect(await answersOf('blocked')).toEqual(['blocked', 'blocked'])
})
