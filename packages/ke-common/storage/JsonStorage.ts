import {keyValueStore} from '~/platform/keyValueStore'
import {likeUsual} from '~/platform/keyValueStore/readStored'

interface StorageLogger {
  warn(data: {msgData: Record<string, unknown>}, message: string): void
}

let logger: StorageLogger | undefined

const warn = (action: string, msgData: Record<string, unknown>) =>
  logger?.warn({msgData}, `Хранилище: не удалось ${action}`)

/** Values as JSON in the phone's key-value store. Only a write can fail: a failed read gives null. */
export const JsonStorage = {
  setLogger<Logger extends StorageLogger>(newLogger: Logger): Logger {
    logger = newLogger
    return newLogger
  },

  async saveItem(key: string, value: unknown): Promise<void> {
    let text: string
    try {
      text = JSON.stringify(value ?? null)
    } catch (error) {
      warn('превратить значение в JSON', {error, key, value})
      return
    }
    await keyValueStore.setItem(key, text)
  },

  async getItem(key: string): Promise<unknown> {
    try {
      const text = await keyValueStore.getItem(key)
      return text ? JSON.parse(text) : null
    } catch (error) {
      warn('прочитать значение', {error, key})
      return null
    }
  },

  /** Gives the usual value for a missing one, and for what its reader couldn't use. */
  async read<Value>(key: string, usual: Value): Promise<Value> {
    return likeUsual(await JsonStorage.getItem(key), usual)
  },

  /** Keys without a readable value are left out. */
  async multiGet(keys: readonly string[]): Promise<Record<string, unknown> | null> {
    try {
      const pairs = await keyValueStore.multiGet(keys)
      return Object.fromEntries(pairs.flatMap(([key, text]) => parsePair(key, text)))
    } catch (error) {
      warn('прочитать значения', {error})
      return null
    }
  },

  async removeItem(key: string, callback?: (error: Error | null) => void): Promise<void> {
    try {
      await keyValueStore.removeItem(key, callback)
    } catch (error) {
      warn('удалить значение', {error, key})
    }
  },
}

function parsePair(dataKey: string, text: string | null): [string, unknown][] {
  try {
    return text ? [[dataKey, JSON.parse(text)]] : []
  } catch (error) {
    warn('разобрать JSON одного из значений', {error, dataKey})
    return []
  }
}
