import {waitFor} from '@testing-library/react'
import {type ImageResult, manipulateAsync} from 'expo-image-manipulator'
import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'
import {alert} from '../alert'
import {keyValueStore} from '../keyValueStore'
import {permissionsHand} from '../permissions/index.web'
import type {PhotoPicker} from './contract'
import {createPhotoPicker} from './createPhotoPicker'
import {photosOnTheWay} from './photosOnTheWay'
import {tellingOfFailures} from './tellingOfFailures'

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}))
// The new width is that of the resize asked for, or 3000 when no action is given, so a result
// shows how it was made. The height is 1 in both cases.
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {JPEG: 'jpeg'},
  manipulateAsync: jest.fn(async (_uri, [action]) => ({
    uri: 'new.jpg',
    width: action?.resize.width ?? 3000,
    height: 1,
  })),
}))

/** What lies in the camera's folder. The library puts an empty file there, which it deletes when the camera has ended. */
let mockFiles: {uri: string; size: number; modificationTime: number}[] = []

// Jest lifts this call above the imports and lets its factory use only those outer variables whose
// names begin with `mock`. `list` reads `mockFiles` anew at each call, so a test can put files
// there after the app has started.
jest.mock('expo-file-system', () => {
  class File {
    uri = ''
    size = 0
    info = () => this
  }
  class Directory {
    exists = true
    list = () => mockFiles.map(file => Object.assign(new File(), file))
  }
  return {Directory, File, Paths: {}}
})

/**
 * A size of 5 in a result marks a converted photo; one handed on untouched keeps the 9 of its
 * asset.
 */
const picker = tellingOfFailures(
  createPhotoPicker(
    async () => 5,
    async () => undefined,
    photosOnTheWay.await,
  ),
)

const tell = jest.spyOn(alert, 'show').mockReturnValue()
// Forgets the calls but keeps the silent replacement, so each test counts its alerts from zero.
afterEach(() => tell.mockClear())

/**
 * Stays the gallery's answer until another is set; a `Once` answer goes before it.
 */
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
  // Holds only while no earlier test has converted anything, as nothing here clears this mock.
  expect(manipulateAsync).not.toHaveBeenCalled()
})

// Both sides must fit: 1280 / 4000 = 0.32 is the smaller scale, and 3000 * 0.32 gives the width of
// 960. The third photo falls to the limit of 2, and of `a.b.PNG` only the last ending is replaced.
test('other kinds of pictures become JPEG, and large ones small enough for both sides', async () => {
  choose({...photo, mimeType: 'image/png', fileName: 'a.b.PNG'}, photo, photo)
  const photos = await picker.choosePhotos({limit: 2, maxSize: {width: 1280, height: 1280}})
  const small = {uri: 'new.jpg', type: 'image/jpeg', size: 5, width: 960, height: 1}
  expect(photos).toEqual([
    {...small, name: 'a.b.jpg'},
    {...small, name: 'a.jpg'},
  ])
})

// The limits turn with the photo: 4000 by 3000 is held against 1336 by 1002, which gives a width
// of 1336. Unturned limits would give 1002.
test('a photo on its side may be as large as an upright one', async () => {
  choose({...photo, width: 4000, height: 3000})
  await expect(picker.choosePhotos({maxSize: {width: 1002, height: 1336}})).resolves.toMatchObject([
    {width: 1336},
  ])
})

test('the specialist sees that photos are on their way, from the end of the gallery until they are there', async () => {
  jest.useFakeTimers()
  // As long as `OPENING_MS`, after which the wait is shown. The async variant also lets promises
  // go on between timers.
  const pass = () => jest.advanceTimersByTimeAsync(1000)
  const {isShown} = photosOnTheWay
  let choosePhoto = (_result: ImagePickerResult) => {}
  let convert = (_photo: ImageResult) => {}
  // A promise runs its function at once, so `choosePhoto` is the real resolver from here on, and
  // `convert` after the next line.
  jest.mocked(launchImageLibraryAsync).mockReturnValueOnce(new Promise(resolve => (choosePhoto = resolve)))
  jest.mocked(manipulateAsync).mockReturnValueOnce(new Promise(resolve => (convert = resolve)))

  const photos = picker.choosePhotos({maxSize: {width: 10, height: 10}})
  await pass()
  expect(isShown()).toBe(true)
  choosePhoto({canceled: false, assets: [photo as ImagePickerAsset]})
  await pass()
  expect(isShown()).toBe(true)
  convert({uri: 'new.jpg', width: 8, height: 10})
  await photos
  expect(isShown()).toBe(false)

  // A cancel ends the wait before its second is over. The timer must be cleared by then, or the
  // sign would appear during `pass`.
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({canceled: true, assets: null})
  await picker.choosePhotos()
  await pass()
  expect(isShown()).toBe(false)
  jest.useRealTimers()
})

test('a photo that cannot be converted takes no other away, and the specialist is told', async () => {
  const png = {...photo, mimeType: 'image/png'}
  const failure = new Error('No space left on device')
  choose(png, photo)
  jest.mocked(manipulateAsync).mockRejectedValueOnce(failure)
  // The call succeeds with what is left, so this alert can't come from the `catch` in
  // `tellingOfFailures`, which always throws the error on.
  await expect(picker.choosePhotos({limit: 2})).resolves.toMatchObject([{uri: 'a.jpg'}])
  expect(tell).toHaveBeenCalledTimes(1)

  choose(png)
  jest.mocked(manipulateAsync).mockRejectedValueOnce(failure)
  // With no photo left the very same error reaches the caller. The count of 2 includes the alert
  // from above.
  await expect(picker.choosePhotos()).rejects.toBe(failure)
  expect(tell).toHaveBeenCalledTimes(2)
})

// The original is a JPEG already, so it can stand in for the smaller one, unlike the PNG of the
// test before. The width of 3000 shows that it is untouched.
test('a large JPEG photo that the phone lacks the memory to make smaller is handed on as it is', async () => {
  choose(photo)
  jest.mocked(manipulateAsync).mockRejectedValueOnce(new Error('Loading bitmap failed'))
  const maxSize = {width: 1280, height: 1280}
  await expect(picker.choosePhotos({maxSize})).resolves.toMatchObject([{uri: 'a.jpg', width: 3000}])
})

test('a phone that cannot read the chosen photos says so, and a cancel is met with silence', async () => {
  jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(new Error('No connection to iCloud'))
  await expect(picker.choosePhotos()).rejects.toThrow()
  expect(tell).toHaveBeenCalledTimes(1)

  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({canceled: true, assets: null})
  await expect(picker.choosePhotos()).resolves.toEqual([])
  // Still the one alert of the failure above.
  expect(tell).toHaveBeenCalledTimes(1)
})

// The code contains "permission", for which `tellingOfFailures` shows no alert: the screens tell
// of it themselves.
test('a camera that the app may not use stays closed, and the failure says why', async () => {
  permissionsHand.permission('camera', 'blocked')
  await expect(picker.takePhoto()).rejects.toMatchObject({code: 'camera_permission'})
  expect(launchCameraAsync).not.toHaveBeenCalled()
  expect(tell).not.toHaveBeenCalled()
})

test('a camera that Android 9 keeps closed without the storage asks for that, and the screens take it for a cancel', async () => {
  permissionsHand.permission('camera', 'granted')
  const refused = Object.assign(new Error('User rejected permissions'), {
    code: 'ERR_USER_REJECTED_PERMISSIONS',
  })
  jest.mocked(launchCameraAsync).mockRejectedValueOnce(refused)
  await expect(picker.takePhoto()).resolves.toBeUndefined()
  // One word is enough to tell this alert from the general one, and avoids the title's no-break
  // space.
  expect(tell).toHaveBeenCalledWith(expect.objectContaining({title: expect.stringContaining('памяти')}))
})

test('a photo is taken though its purpose can be neither noted nor forgotten', async () => {
  permissionsHand.permission('camera', 'granted')
  jest.mocked(launchCameraAsync).mockResolvedValueOnce({canceled: false, assets: [photo]} as never)
  const failures = (['setItem', 'removeItem'] as const).map(operation =>
    jest.spyOn(keyValueStore, operation).mockRejectedValue(new Error('the store is full')),
  )
  await expect(picker.takePhoto({purpose: 'avatar'})).resolves.toMatchObject({uri: 'a.jpg'})
  // The next test needs a store that works again.
  for (const failure of failures) failure.mockRestore()
  // The next test waits for the camera's first call and later for its second, so the count has to
  // start at zero.
  jest.mocked(launchCameraAsync).mockClear()
})

test('a photo that outlived the app goes, once, to the purpose that it was taken for', async () => {
  // By its full name, or the browser's driver would come.
  const phone = jest.requireActual<{photoPicker: PhotoPicker}>('./index.ts').photoPicker
  permissionsHand.permission('camera', 'granted')
  // The system ends the app before the camera answers.
  jest.mocked(launchCameraAsync).mockReturnValue(new Promise(() => {}))
  // Modified a second before the camera is opened, so it can't be the photo that was lost, and
  // must never be given out.
  const earlier = {uri: 'earlier.jpg', size: 9, modificationTime: Date.now() - 1000}

  void phone.takePhoto({purpose: 'avatar'})
  // The file may appear only after the camera has been opened, as on a phone.
  await waitFor(() => expect(launchCameraAsync).toHaveBeenCalled())
  mockFiles = [{uri: 'camera.jpg', size: 9, modificationTime: Date.now()}, earlier]
  // Asking for another purpose yields nothing and uses nothing up: the next line still gets the
  // photo.
  expect(await phone.lostPhotos({purpose: 'document'})).toEqual([])
  expect(await phone.lostPhotos({purpose: 'avatar'})).toMatchObject([{width: 3000}])
  expect(manipulateAsync).toHaveBeenLastCalledWith('camera.jpg', [], expect.anything())
  expect(await phone.lostPhotos({purpose: 'avatar'})).toEqual([])

  void phone.takePhoto({purpose: 'avatar'})
  await waitFor(() => expect(launchCameraAsync).toHaveBeenCalledTimes(2))
  // An empty file means that the camera was left without a photo.
  mockFiles = [{uri: 'camera.jpg', size: 0, modificationTime: Date.now()}, earlier]
  expect(await phone.lostPhotos({purpose: 'avatar'})).toEqual([])
})
