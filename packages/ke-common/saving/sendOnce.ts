import {tiedToSession} from '@vandro/network/session/watchSession'
import {noop} from '@vandro/utils'
import {timeout} from '../loading/timeout'

/** Whoever has waited for a request in vain is told soon. What wasn't found by then is looked for at the next press. */
const LOOK_LIMIT_MS = 10_000

/** The requests that have failed, and may have worked all the same. */
const inDoubt = new Set<string>()

/**
 * For what would be there twice if it were sent twice. Perhaps a failed request has only lost its answer, so `find` looks
 * for what it has done. When that can't be told either, it is found out before the same is sent again. `request` names
 * all that is sent.
 */
export async function sendOnce<Answer>(
  request: string,
  send: () => Promise<Answer>,
  find: () => Promise<Answer | undefined>,
): Promise<Answer> {
  const look = tiedToSession(find)
  const earlier = inDoubt.has(request) ? await look() : undefined
  const answer =
    earlier ??
    (await send().catch(async error => {
      inDoubt.add(request)
      const found = await timeout(LOOK_LIMIT_MS, look()).catch(noop)
      if (!found) throw error
      return found
    }))
  inDoubt.delete(request)
  return answer
}
