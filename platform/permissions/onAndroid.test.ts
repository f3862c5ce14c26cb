/*
 * Runs the native driver as on Android, with the store, the platform and the permissions library
 * replaced, and looks at which names reach the library in one call.
 */
import {permissions} from './index'

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names begin with "mock". It is read only when `ask` runs, after it has been set.
 */
const mockCalls: string[][] = []

jest.mock('../keyValueStore', () => {
  const texts = new Map<string, string>()
  return {
    keyValueStore: {
      getItem: async (key: string) => texts.get(key) ?? null,
      setItem: async (key: string, text: string) => void texts.set(key, text),
    },
  }
})
jest.mock('../os', () => ({os: {select: (values: {android: unknown}) => values.android}}))
jest.mock('react-native-permissions', () => {
  const ask = async (names: string[]) => {
    mockCalls.push(names)
    return Object.fromEntries(names.map(name => [name, name === 'coarse' ? 'granted' : 'denied']))
  }
  return {
    PERMISSIONS: {
      ANDROID: {ACCESS_FINE_LOCATION: 'fine', ACCESS_COARSE_LOCATION: 'coarse', CAMERA: 'camera'},
      IOS: {},
    },
    requestMultiple: ask,
    requestNotifications: async () => ({status: 'blocked', settings: {}}),
  }
})

test('exact and rough place are asked for in one call, or Android 12 ignores it', async () => {
  const names = ['locationWhenInUse', 'locationCoarse', 'notifications', 'photos'] as const
  expect(await permissions.request(...names)).toEqual({
    locationWhenInUse: 'denied',
    locationCoarse: 'granted',
    notifications: 'blocked',
    photos: 'granted',
  })
  // One call with both places. `photos` is answered without the library, and notifications take
  // their own function.
  expect(mockCalls).toEqual([['fine', 'coarse']])
})
