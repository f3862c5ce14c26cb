import {withCallbacks} from './withCallbacks'

const full = new Error('the store is full')

const working = withCallbacks({
  getItem: async key => `text of ${key}`,
  setItem: async () => {},
  removeItem: async () => {},
  multiGet: async keys => keys.map(key => [key, null]),
})
const broken = withCallbacks({
  getItem: () => Promise.reject(full),
  setItem: () => Promise.reject(full),
  removeItem: () => Promise.reject(full),
  multiGet: () => Promise.reject(full),
})

type Store = typeof working
type Callback = (...told: unknown[]) => void

test.each<[string, (store: Store, callback: Callback) => Promise<unknown>, unknown[], unknown[]]>([
  ['getItem', (store, callback) => store.getItem('a', callback), [null, 'text of a'], [full, null]],
  ['setItem', (store, callback) => store.setItem('a', 'b', callback), [null, undefined], [full, null]],
  ['removeItem', (store, callback) => store.removeItem('a', callback), [null, undefined], [full, null]],
  ['multiGet', (store, callback) => store.multiGet(['a'], callback), [null, [['a', null]]], [[full], null]],
])('%s tells its callback the failure first', async (_name, operate, success, failure) => {
  const callback = jest.fn()
  await operate(working, callback)
  expect(callback.mock.calls).toEqual([success])
  callback.mockClear()
  await expect(operate(broken, callback)).rejects.toBe(full)
  expect(callback.mock.calls).toEqual([failure])
})

test('a failure needs catching only where no callback hears of it', async () => {
  const unhandled = jest.fn()
  process.on('unhandledRejection', unhandled)
  void broken.setItem('a', 'b', () => {})
  await new Promise(setImmediate)
  expect(unhandled).not.toHaveBeenCalled()
  process.off('unhandledRejection', unhandled)
})
