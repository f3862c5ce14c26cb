import {tiedTo} from '@vandro/network/session/watchSession'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {createPatience} from '~/platform/patience'
import {createTurns} from '~/platform/turns'
import {type Attempt, accountAtom, createAttempts, watchAccount} from '../account/accountState'
import {timeout} from '../loading/timeout'

const HOLDS_UP_LOADS_MS = 3000

/**
 * Given by a save that the server has refused when its form was closed already. Besides being told of it, the specialist
 * finds what was typed in the next form.
 */
export const REFUSED = Symbol('refused')

interface Details {
  /** What is being saved. The next form of the subject begins with it, see `useSentValue`. */
  value?: unknown
  /**
   * Loads again what shows the subject, and rejects when that has failed. It follows a failed save too: perhaps only the
   * answer was lost.
   */
  reload?(isSaved: boolean): unknown
}

function createSaves() {
  const inTurn = createTurns()
  const loadBlockers = new Set<Promise<unknown>>()
  /** The newest save, until the server has been asked again after it. A refused one stays until the next. */
  const newestAtom = accountAtom<Details | undefined>(undefined)
  const attempts = createAttempts()
  let sentCount = 0
  let unfinishedCount = 0

  /**
   * Reloads until it succeeds: otherwise what is new would be missing, and be added once more. A newer save takes over,
   * as what this one brought would be out of date.
   */
  async function finish(save: Details, isSaved: boolean) {
    const {get, set} = getDefaultStore()
    const patience = createPatience()
    while (get(newestAtom) === save) {
      try {
        await save.reload?.(isSaved)
        if (get(newestAtom) === save) set(newestAtom, undefined)
      } catch {
        patience.fail()
        await patience.untilOver()
      }
    }
  }

  return {
    newestAtom,

    /**
     * Sends a request when the earlier ones have ended, so that the last change is also the last to arrive. It is current
     * until something newer is saved.
     */
    add<Answer>(request: () => Promise<Answer>, details: Details = {}): Promise<Answer> & Attempt {
      const send = tiedTo(watchAccount(), request)
      const attempt = attempts.begin()
      unfinishedCount += 1

      const save = inTurn(() => {
        sentCount += 1
        return send()
      }).finally(() => {
        unfinishedCount -= 1
      })

      const blocker: Promise<unknown> = timeout(HOLDS_UP_LOADS_MS, save)
        .catch(noop)
        .then(() => loadBlockers.delete(blocker))
      loadBlockers.add(blocker)

      getDefaultStore().set(newestAtom, details)
      save
        .then(
          answer => (answer === REFUSED ? undefined : finish(details, true)),
          () => finish(details, false),
        )
        .catch(noop)
      return Object.assign(save, attempt)
    },

    /** The newest save, to be asked later whether it still is the newest. */
    join: attempts.join,

    /** For a load that must tell of the saves. Never fails, and waits only so long for a slow one. */
    async settled() {
      while (loadBlockers.size > 0) await Promise.all(loadBlockers)
    },

    /** A load of what is saved. It is out of date once something else was saved, or sent after waiting for its turn. */
    beginLoad(): Attempt & {overdue?: Promise<void>} {
      const save = attempts.join()
      const count = sentCount
      return {
        isCurrent: () => save.isCurrent() && sentCount === count,
        /** The end of the saves that `settled` has given up on; nothing when there are none. */
        overdue: unfinishedCount > 0 ? inTurn(noop) : undefined,
      }
    },
  }
}

const saves = new Map<string, ReturnType<typeof createSaves>>()

/**
 * The one road for what the specialist has typed or chosen. Saves of one `subject`, such as "address" or
 * "experience 17", reach the server in the order in which they were made, whichever screen made them.
 */
export function savesOf(subject: string) {
  const held = saves.get(subject) ?? createSaves()
  saves.set(subject, held)
  return held
}
