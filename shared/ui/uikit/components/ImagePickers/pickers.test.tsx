/*
 * Drives the four pickers with prepared answers and compares everything that comes out of them.
 * Alerts, log messages and picked files go into one shared array, so the tests check their order
 * as well as their content. Most cases pass through outcome, which empties the array for the next
 * one; the last test goes through mocks of the Expo modules instead.
 */
import {logger} from '@vandro/ke-logger'
import {alert} from '~/platform/alert'
import {permissionsHand} from '~/platform/permissions/index.web'
import {photoPickerHand} from '~/platform/photoPicker/index.web'
import type {PickedFile} from './pickedFile'
import {
  imagePickerLaunchCamera,
  launchCamera,
  launchImageLibrary,
  takeMultipleImagesFromLibrary,
} from './pickers'

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  // 6000 × 8000 is 48,000,000 pixels, exactly the most that isTooBig lets through.
  launchImageLibraryAsync: async () => ({
    assets: [{uri: 'a.jpg', mimeType: 'image/jpeg', width: 6000, height: 8000}],
  }),
}))
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  // Puts the requested resize into the address, where the test can read it.
  manipulateAsync: async (_uri: string, [{resize}]: [{resize: object}]) => ({
    ...resize,
    uri: `data:,${JSON.stringify(resize)}`,
  }),
}))

/**
 * 110 × 1024 × 1024 written out, so that a change to the limit in the code shows up here.
 */
const MOST_BYTES = 115_343_360
const TOO_BIG = 'alert: Фото слишком тяжёлое'
const ALERT = 'alert: Разрешите доступ к камере'
const NO_PHOTO = 'alert: Не удалось получить фото'

/** All that the specialist, the caller and the log get, in its order. */
const happened: unknown[] = []

beforeAll(() => {
  jest.spyOn(alert, 'show').mockImplementation(({title}) => happened.push(`alert: ${title}`))
  jest.spyOn(logger, 'error').mockImplementation((_data, message) => happened.push(`log: ${message}`))
})

type Picker = (onPicked: (picked: PickedFile | PickedFile[]) => void) => unknown

/**
 * Some pickers return no promise, so a timer lets their pending steps finish before the result is
 * taken. The splice both returns the entries and clears them.
 */
async function outcome(picker: Picker, answer: object[] | Error, camera: 'granted' | 'blocked' = 'granted') {
  permissionsHand.permission('camera', camera)
  photoPickerHand.pick(answer)
  picker(picked => happened.push(picked))
  await new Promise(resolve => setTimeout(resolve))
  return happened.splice(0)
}

const file = (uri: string, name = 'file.jpg') => ({uri, name, type: 'image/jpeg'})
/**
 * Without a code the failure matches neither the cancel nor the permission pattern, and so reaches
 * the log.
 */
const failure = (code?: string) => Object.assign(new Error('Failed'), {code})

// The first row sits on both limits at once and passes; the other two are over by a single byte
// and a single pixel. The camera is granted, so a refusal from the camera pickers adds no
// permission alert.
describe.each([launchCamera, launchImageLibrary, imagePickerLaunchCamera])('%p', picker => {
  test.each([
    [{size: MOST_BYTES, width: 8000, height: 6000}, file('a')],
    [{size: MOST_BYTES + 1}, TOO_BIG],
    [{width: 48_000_001, height: 1}, TOO_BIG],
  ])('limits: %j', async (photo, seen) => {
    expect(await outcome(picker, [{uri: 'a', ...photo}])).toEqual([seen])
  })
})

// The log comes first because the files are mapped before the callback is called. The photo
// without an address is dropped there but isn't counted as too big, and two heavy photos still
// give one alert.
test('of several photos, those within the limits arrive before the one alert', async () => {
  const heavy = {uri: 'heavy', size: MOST_BYTES + 1}
  const photos = [{uri: 'a', name: 'кухня.jpg'}, heavy, heavy, {uri: ''}, {uri: 'b'}]
  expect(await outcome(takeMultipleImagesFromLibrary, photos)).toEqual([
    'log: ImagePicking. Failed to get file uri.',
    [file('a', 'кухня.jpg'), file('b')],
    TOO_BIG,
  ])
})

// An empty answer differs by picker: launchCamera treats it as a cancel and then checks the camera
// permission, imagePickerLaunchCamera ends quietly, and the picker of several passes on an empty
// list. The gallery pickers never ask about the camera, so its being blocked adds no alert to
// theirs.
test.each<[Picker, object[] | Error, unknown[]]>([
  [launchCamera, [], [ALERT]],
  [launchCamera, failure(), [NO_PHOTO, ALERT, 'log: ImagePicking. Failed launchCamera request']],
  [imagePickerLaunchCamera, [], []],
  [imagePickerLaunchCamera, failure('camera_permission'), [ALERT]],
  [launchImageLibrary, failure('E_NO_PERMISSION'), []],
  [takeMultipleImagesFromLibrary, [], [[]]],
  [
    takeMultipleImagesFromLibrary,
    failure('others'),
    [NO_PHOTO, 'log: ImagePicking. Failed launchGallery request in multiple images taker'],
  ],
])('with the camera blocked, %p after %p', async (picker, answer, seen) => {
  expect(await outcome(picker, answer, 'blocked')).toEqual(seen)
})

test("a photo at the camera's full size is made small enough to leave on a weak network", async () => {
  await takeMultipleImagesFromLibrary(picked => happened.push(...picked))
  expect(happened.splice(0)).toEqual([file('data:,{"width":1440}')])
})
