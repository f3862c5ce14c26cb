/*
 * Makes the permission check reject and expects the hook to stop showing its spinner while still
 * reporting pushes as allowed.
 */
import {renderHook, waitFor} from '@testing-library/react'
import {logger} from '@vandro/ke-logger'
import {noop} from '@vandro/utils'
import {usePushPermission} from './usePushPermission'

// Running the focus effect as a plain `useEffect` starts the check on mount, so the hook needs no
// navigator around it.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}))

test('a check that fails ends the spinner and leaves the push switch usable', async () => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {result} = renderHook(() =>
    usePushPermission({
      hasPush: true,
      checkPermission: () => Promise.reject(new Error('No answer from the phone')),
      openPhoneSettings: noop,
      onChecked: noop,
      onAllowedOnRequest: noop,
    }),
  )
  expect(result.current.isChecking).toBe(true)
  await waitFor(() => expect(result.current).toMatchObject({isChecking: false, isAllowed: true}))
})
