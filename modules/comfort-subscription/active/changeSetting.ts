import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {logFailure, showSavingFailure} from '../comfortActions'

interface Change {
  subject: string
  /** For the log of a failure. */
  mutation: string
  send(): Promise<{success?: boolean | null; message?: string | null} | null | undefined>
  /** Has the screen show the answer. */
  reload(): unknown
}

/**
 * Whether the server has done it; the specialist is told when not. After a lost answer the screen goes on offering the
 * same: another press would else undo what the first one may have done.
 */
export async function changeSetting({subject, mutation, send, reload}: Change) {
  try {
    const result = await savesOf(subject).add(send)
    await reload()
    if (!result?.success) showSavingFailure(result?.message)
    return !!result?.success
  } catch (error) {
    logFailure(error, `${mutation} error`)
    if (!isEndOfSession(error)) showSavingFailure()
    return false
  }
}
