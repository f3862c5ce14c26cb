/*
 * Checks `ImageCrop` with the platform modules replaced: the photo size asked of the camera by
 * device memory, and which failures lead to an alert.
 */
import {alert} from '~/platform/alert'
import {deviceInfo} from '~/platform/deviceInfo'
import {permissions} from '~/platform/permissions'
import {photoPicker} from '~/platform/photoPicker'
import {ImageCrop} from './ImageCrop'

afterEach(() => jest.restoreAllMocks())

test.each([
  [2, {width: 1280, height: 1280}],
  [4, undefined],
])('with %i GiB of memory the camera is asked for at most %j', async (gibibytes, maxSize) => {
  // 2 GiB is below the threshold of 2.6 and gets the small size; 4 is above it and gets the
  // platform's usual one.
  jest.spyOn(deviceInfo, 'totalMemory').mockResolvedValue(gibibytes * 1024 ** 3)
  const takePhoto = jest.spyOn(photoPicker, 'takePhoto').mockResolvedValue(undefined)
  await ImageCrop.launchCamera({isCropped: true})
  expect(takePhoto.mock.calls).toEqual([[{camera: 'back', quality: 0.8, isCropped: true, maxSize}]])
})

test.each([
  ['camera_permission', 'blocked', 1],
  ['busy', 'granted', 0],
  ['cancelled', 'blocked', 0],
] as const)(
  'a camera that fails with "%s" while it is %s gives no photo and %i alerts',
  async (code, camera, alerts) => {
    // `busy` does check the access but finds it granted, while `cancelled` never gets to the
    // check, although access is blocked.
    jest.spyOn(photoPicker, 'takePhoto').mockRejectedValue({code})
    jest.spyOn(permissions, 'check').mockResolvedValue(Object({camera}))
    const show = jest.spyOn(alert, 'show').mockImplementation()
    expect(await ImageCrop.launchCamera()).toBeUndefined()
    expect(show).toHaveBeenCalledTimes(alerts)
  },
)
