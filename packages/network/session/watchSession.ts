import type {HttpFetch} from '~/platform/http/contract'
import {LoggedOutError} from '../networkErrors'

let sessionNumber = 0
let wasRefused = false

/** Somebody has signed in or out. A token that merely replaces another is still the same account's. */
export function noteSessionChange() {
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

/** Called when a request is made; what it gives tells later whether nobody has signed in or out since. */
export function watchSession() {
  const number = sessionNumber
  return () => number === sessionNumber
}

/** A fetch for whoever is signed in now: once they are gone it sends nothing, and its failures are not theirs to see. */
export function tiedToSession(fetch: HttpFetch): HttpFetch {
  const isSameSession = watchSession()
  return async (url, init) => {
    if (!isSameSession()) throw new LoggedOutError()
    try {
      const response = await fetch(url, init)
      if (response.ok || isSameSession()) return response
    } catch (error) {
      if (isSameSession()) throw error
    }
    throw new LoggedOutError()
  }
}
