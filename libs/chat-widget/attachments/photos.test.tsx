/*
 * Checks that a failed camera gives an empty list, and that only an error code that speaks of a
 * permission calls the permission callback.
 */
import {photoPickerHand} from '~/platform/photoPicker/index.web'
import {launchCamera} from './photos'

test.each([
  ['camera_permission', 1],
  ['ERR_FAILED_TO_WRITE_FILE', 0],
])(
  'a camera that fails with "%s" gives no photo, and asks for the permission %i times',
  async (code, times) => {
    photoPickerHand.pick(Object.assign(new Error('Failed'), {code}))
    const tell = jest.fn()
    expect(await launchCamera('1', tell)).toEqual([])
    expect(tell).toHaveBeenCalledTimes(times)
  },
)
