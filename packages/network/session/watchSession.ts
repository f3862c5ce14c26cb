import type {Attempt} from '@vandro/ke-common/account/accountState'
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

/** What it gives is current until somebody signs in or out. */
export function watchSession(): Attempt {
  const number = sessionNumber
  return {isCurrent: () => number === sessionNumber}
}

/** The same work as long as its owner is signed in. Afterwards it isn't begun, and neither its success nor its failure gets out. */
export const tiedTo =
  <Args extends unknown[], Result>(owner: Attempt, work: (...args: Args) => Promise<Result>) =>
  async (...args: Args): Promise<Result> => {
    if (!owner.isCurrent()) throw new LoggedOutError()
    try {
      const result = await work(...args)
      if (owner.isCurrent()) return result
    } catch (error) {
      if (owner.isCurrent()) throw error
    }
    throw new LoggedOutError()
  }

/** Ties work to whoever is signed in now. */
export const tiedToSession = <Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) =>
  tiedTo(watchSession(), work)
