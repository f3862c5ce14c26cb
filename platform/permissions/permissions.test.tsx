import {tellAnswer} from '../recorder'
import {permissions, permissionsHand} from './index.web'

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

test('like Android, a browser tells of a refusal for good from the next request until the settings were open', async () => {
  permissionsHand.permission('camera', 'blocked')
  expect(await permissions.check('camera')).toEqual({camera: 'denied'})
  await permissions.request('camera')
  expect(await permissions.check('camera', 'photos')).toEqual({camera: 'blocked', photos: 'granted'})

  await permissions.openSettings('application')
  expect(await permissions.check('camera')).toEqual({camera: 'denied'})

  await permissions.request('camera')
  permissionsHand.permission('camera', 'granted')
  expect(await permissions.check('camera')).toEqual({camera: 'granted'})
})
