import {httpFetch} from '~/platform/http'
import type {QueueCallbacks} from './types'

/** Malformed, too large, not processable: the same batch would be refused again and again. */
const FINAL_STATUSES = [400, 413, 422]

/** The server will never take this batch. The queue drops it, or nothing behind it would ever go out. */
export class BatchRefusedError extends Error {
  override name = 'BatchRefusedError'
}

/** Posts one batch, and completes only when it was accepted. */
export async function logSender<Item>(
  url: string,
  items: Item[],
  serializer: (items: Item[]) => string,
  callbacks?: QueueCallbacks,
): Promise<void> {
  try {
    const {ok, status} = await httpFetch(url, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: serializer(items),
    })
    const Failure = FINAL_STATUSES.includes(status) ? BatchRefusedError : Error
    if (!ok) throw new Failure(`The batch was answered with status ${status}`)
  } catch (error) {
    callbacks?.onError(error)
    throw error
  }
}
