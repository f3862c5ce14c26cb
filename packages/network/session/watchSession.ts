import {askAnew} from '~/platform/http/underWay'
import {isLoggedOutError, LoggedOutError} from '../networkErrors'

let sessionNumber = 0
let wasRefused = false

/** Somebody has signed in or out. A token that merely replaces another is still the same account's. */
export function noteSessionChange() {
  askAnew()
  sessionNumber += 1
}

export function noteSignIn() {
  noteSessionChange()
  wasRefused = false
}

export function noteSessionRefused() {
  wasRefused = true
}

/** From the servers' refusal of the session to the next sign-in. The log-out may come up to a second after the refusal. */
export const isSessionEnding = () => wasRefused

/** Whether a failure only means that a session is over, or comes from one that is ending. Nobody is told of it. */
export const isEndOfSession = (error: unknown) => isLoggedOutError(error) || isSessionEnding()

/** Called when a request is made; what it gives tells later whether nobody has signed in or out since. */
export function watchSession() {
  const number = sessionNumber
  return () => number === sessionNumber
}

/** The same work as long as its owner is there. Afterwards it isn't begun, and neither its success nor its failure gets out. */
export const tiedTo =
  <Args extends unknown[], Result>(isOwnerThere: () => boolean, work: (...args: Args) => Promise<Result>) =>
  async (...args: Args): Promise<Result> => {
    if (!isOwnerThere()) throw new LoggedOutError()
    try {
      const result = await work(...args)
      if (isOwnerThere()) return result
    } catch (error) {
      if (isOwnerThere()) throw error
    }
    throw new LoggedOutError()
  }

/** Ties work to whoever is signed in now. */
export const tiedToSession = <Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) =>
  tiedTo(watchSession(), work)
