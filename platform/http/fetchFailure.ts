import {NoAnswerError} from './contract'

/** What a phone's `fetch` says when the phone itself has waited too long. */
export const LATE = 'Network request timed out'

export function abortFailure(cause?: unknown) {
  const aborted = new Error('Aborted', {cause})
  aborted.name = 'AbortError'
  return aborted
}

/** The failure that callers know, made of the one that this engine's `fetch` gave. */
export function fetchFailure(failure: unknown, url: string, init?: RequestInit): unknown {
  // An abort can carry any reason, and `fetch` then fails with that reason.
  if (init?.signal?.aborted || nameOf(failure) === 'AbortError') return abortFailure(failure)
  if (failure instanceof TypeError && failure.message === LATE) return new NoAnswerError()
  if (nameOf(failure) === 'TypeError' && canBeSent(url, init)) {
    return new TypeError('Network request failed', {cause: failure})
  }
  return failure
}

/**
 * Without a connection `fetch` fails with a `TypeError`, in words that differ by engine and language. It does so
 * for a request that can't be sent at all, too, and that one no retry would mend.
 */
function canBeSent(url: string, init?: RequestInit) {
  try {
    new Request(url, init)
    return true
  } catch {
    return false
  }
}

function nameOf(failure: unknown) {
  return typeof failure === 'object' && failure !== null && 'name' in failure ? failure.name : undefined
}
