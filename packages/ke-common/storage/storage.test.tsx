/*
 * Checks both services against the `localStorage` that lies beneath `keyValueStore` here. Raw
 * texts are put there directly to get states that the services wouldn't write, such as broken
 * JSON, and read back to see what was really stored. The suites differ mainly in how failures
 * surface: as null or a warning in the first, as a rejection in the second.
 */
import {keyValueStore} from '~/platform/keyValueStore'
import {JsonStorage} from './JsonStorage'
import {StorageService} from './StorageService'

const broken = new Error('the store is broken')
/**
 * The methods live on the prototype, so a spy there reaches the `localStorage` object too. It
 * stays until `restoreAllMocks` runs before the next test.
 */
const breakStore = (operation: 'getItem' | 'setItem' | 'removeItem') =>
  jest.spyOn(Storage.prototype, operation).mockImplementation(() => {
    throw broken
  })

beforeEach(() => {
  jest.restoreAllMocks()
  localStorage.clear()
})

describe('JsonStorage', () => {
  // Only an empty text counts as missing. '0' is a non-empty text, so it is parsed and gives 0,
  // not null.
  test.each([
    ['false', false],
    ['0', 0],
    ['', null],
    ['{broken', null],
  ])('reads the text %j as %j', async (text, value) => {
    localStorage.setItem('a', text)
    expect(await JsonStorage.getItem('a')).toBe(value)
  })

  test('leaves missing and unreadable keys out, and warns of the unreadable', async () => {
    const logger = JsonStorage.setLogger({warn: jest.fn()})
    await JsonStorage.saveItem('a', {count: 1})
    localStorage.setItem('b', '{broken')
    expect(await JsonStorage.multiGet(['a', 'b', 'c'])).toStrictEqual({a: {count: 1}})
    // The whole list of calls is matched, so the missing 'c' must cause no warning.
    expect(logger.warn.mock.calls).toMatchObject([[{msgData: {dataKey: 'b'}}, expect.any(String)]])
  })

  test('stores nothing of a value with a cycle', async () => {
    const cycle: unknown[] = []
    cycle.push(cycle)
    await JsonStorage.saveItem('a', cycle)
    expect(localStorage.getItem('a')).toBeNull()
  })

  test('fails only for a write when the store is broken', async () => {
    for (const operation of ['getItem', 'setItem', 'removeItem'] as const) breakStore(operation)
    expect(await JsonStorage.getItem('a')).toBeNull()
    expect(await JsonStorage.multiGet(['a'])).toBeNull()
    expect(await JsonStorage.removeItem('a')).toBeUndefined()
    await expect(JsonStorage.saveItem('a', 1)).rejects.toBe(broken)
  })
})

describe('StorageService', () => {
  test('holds calls, in their order, until it has its first backend', async () => {
    // The backend is held in a module-level promise that settles once, so only a fresh copy of the
    // module is sure to have none.
    await jest.isolateModulesAsync(async () => {
      const fresh: typeof StorageService = require('./StorageService').StorageService
      void fresh.set('a', false)
      const read = fresh.get('a')
      // A timer runs after the pending promise steps, so a null afterwards shows that the write is
      // held and not merely late.
      await new Promise(resolve => setTimeout(resolve))
      expect(localStorage.getItem('a')).toBeNull()
      fresh.init(keyValueStore)
      // Every read through this second backend would fail, so a successful read proves that the
      // first one stayed.
      fresh.init({...keyValueStore, getItem: (_key, done) => done(broken, null)})
      // Also proves the order: a read that overtook the write would give undefined.
      expect(await read).toBe(false)
    })
  })

  test('shares its keys with JsonStorage and tells a missing one in its own way', async () => {
    StorageService.init(keyValueStore)
    await JsonStorage.saveItem('a', 0)
    expect(await StorageService.multiGet(['a', 'b'])).toEqual({a: 0, b: null})
    await StorageService.remove('a')
    expect(await StorageService.get('a')).toBeUndefined()
  })

  test('rejects for a broken store, and takes a text that is not JSON for none', async () => {
    StorageService.init(keyValueStore)
    localStorage.setItem('a', '{broken')
    expect(await StorageService.get('a')).toBeUndefined()
    expect(await StorageService.read('a', 0)).toBe(0)
    breakStore('getItem')
    await expect(StorageService.get('a')).rejects.toBe(broken)
    // `multiGet` hands over its failures as an array, `getItem` a single error.
    await expect(StorageService.multiGet(['a'])).rejects.toEqual([broken])
  })
})
