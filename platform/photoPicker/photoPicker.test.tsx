import {manipulateAsync} from 'expo-image-manipulator'
import {getPendingResultAsync, launchCameraAsync, launchImageLibraryAsync} from 'expo-image-picker'
import {permissionsHand} from '../permissions/index.web'
import {createPhotoPicker} from './createPhotoPicker'

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  getPendingResultAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}))
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {JPEG: 'jpeg'},
  manipulateAsync: jest.fn(async (_uri, [action]) => ({
    uri: 'new.jpg',
    width: action?.resize.width,
    height: 1,
  })),
}))

const picker = createPhotoPicker(async () => 5)

function choose(...assets: object[]) {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({canceled: false, assets} as never)
}

const photo = {
  uri: 'a.jpg',
  width: 3000,
  height: 4000,
  mimeType: 'image/jpeg',
  fileName: 'a.jpg',
  fileSize: 9,
}

test('a JPEG photo that fits is handed on as it is', async () => {
  choose(photo)
  const maxSize = {width: 3000, height: 4000}
  await expect(picker.choosePhotos({maxSize})).resolves.toEqual([
    {uri: 'a.jpg', type: 'image/jpeg', name: 'a.jpg', size: 9, width: 3000, height: 4000},
  ])
  expect(manipulateAsync).not.toHaveBeenCalled()
})

test('other kinds of pictures become JPEG, and large ones small enough for both sides', async () => {
  choose({...photo, mimeType: 'image/png', fileName: 'a.b.PNG'}, photo, photo)
  const photos = await picker.choosePhotos({limit: 2, maxSize: {width: 1280, height: 1280}})
  const small = {uri: 'new.jpg', type: 'image/jpeg', size: 5, width: 960, height: 1}
  expect(photos).toEqual([
    {...small, name: 'a.b.jpg'},
    {...small, name: 'a.jpg'},
  ])
})

test('a camera that the app may not use', async () => {
  permissionsHand.permission('camera', 'blocked')
  await expect(picker.takePhoto()).rejects.toMatchObject({code: 'camera_permission'})
  expect(launchCameraAsync).not.toHaveBeenCalled()
})

test('a photo that outlived the app goes, once, to the purpose that it was taken for', async () => {
  jest.mocked(getPendingResultAsync).mockResolvedValue({canceled: false, assets: [photo]} as never)
  // The system ends the app before the gallery answers.
  jest.mocked(launchImageLibraryAsync).mockReturnValue(new Promise(() => {}))
  void picker.choosePhotos({purpose: 'avatar'})
  await expect(picker.lostPhotos({purpose: 'document'})).resolves.toEqual([])
  await expect(picker.lostPhotos({purpose: 'avatar'})).resolves.toMatchObject([{uri: 'a.jpg'}])
  await expect(picker.lostPhotos({purpose: 'avatar'})).resolves.toEqual([])

  void picker.choosePhotos({purpose: 'avatar'})
  void picker.choosePhotos()
  await expect(picker.lostPhotos({purpose: 'avatar'})).resolves.toEqual([])
})
