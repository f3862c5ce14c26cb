import {noop} from '@vandro/utils'
import once from 'lodash/once'
import {v4 as uuid} from 'uuid'
import {keyValueStore} from '~/platform/keyValueStore'
import {readStored} from '~/platform/keyValueStore/readStored'
import {STORAGE_DEVICE_ID} from '../storage/storageKeys'

const createId = () => uuid().replaceAll('-', '')

async function readOrCreateId() {
  const stored = await readStored(STORAGE_DEVICE_ID, '')
  if (stored) return stored
  const id = createId()
  await keyValueStore.setItem(STORAGE_DEVICE_ID, JSON.stringify(id)).catch(noop)
  return id
}

/**
 * The installation's own id, 32 hexadecimal digits. It never fails: when the store can't be read, this run gets
 * an id that isn't stored, so that the next run finds the real one again.
 */
export const getDeviceId = once((): Promise<string> => readOrCreateId().catch(createId))
