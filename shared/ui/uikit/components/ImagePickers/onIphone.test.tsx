/*
 * Runs two pickers as on an iPhone, with the camera blocked and the photo picker failing, and
 * expects exactly one alert from each.
 */
import {alert} from '~/platform/alert'
import {permissionsHand} from '~/platform/permissions/index.web'
import {photoPickerHand} from '~/platform/photoPicker/index.web'
import {launchCamera, takeMultipleImagesFromLibrary} from './pickers'

// Here select returns the iOS branch, from which launchCamera takes its target size.
jest.mock('~/platform/os', () => ({
  os: {name: 'ios', version: '18.2', select: ({ios}: {ios: unknown}) => ios},
}))

test.each([
  ['a forbidden camera', launchCamera, 'camera_permission', /^Разрешите доступ к камере/],
  ['a photo of several that iCloud withholds', takeMultipleImagesFromLibrary, 'network', /по одному$/],
])('on an iPhone the specialist hears what to do about %s', async (_, pick, code, text) => {
  const show = jest.spyOn(alert, 'show').mockReturnValue()
  permissionsHand.permission('camera', 'blocked')
  photoPickerHand.pick(Object.assign(new Error('Failed'), {code}))
  void pick(() => undefined)
  // launchCamera returns no promise to wait for; the timer lets its pending steps finish first.
  await new Promise(resolve => setTimeout(resolve))
  expect(show.mock.calls.map(([{title, message}]) => `${title}: ${message}`)).toEqual([
    expect.stringMatching(text),
  ])
  show.mockRestore()
})
