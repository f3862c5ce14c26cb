import {type HttpFetch, NoAnswerError} from './contract'
import {fetchFailure} from './fetchFailure'

const ANSWER_LIMIT_MS = 30_000
const UPLOAD_LIMIT_MS = 300_000

/** Only these take long to leave: the mobile API puts a few words into a form, too. */
const formsWithFiles = new WeakSet<object>()

export const noteFile = (form: FormData) => void formsWithFiles.add(form)

/**
 * Gives up a request that gets no answer, as one that a lift or a tunnel has cut off: an Android phone would wait for
 * ever. `send` has to heed the signal.
 */
export const withinLimit =
  (send: HttpFetch): HttpFetch =>
  async (url, init) => {
    const request = new AbortController()
    const end = () => request.abort()
    if (init?.signal?.aborted) end()
    init?.signal?.addEventListener('abort', end)
    let isLate = false
    const timer = setTimeout(
      () => {
        isLate = true
        end()
      },
      init?.body instanceof FormData && formsWithFiles.has(init.body) ? UPLOAD_LIMIT_MS : ANSWER_LIMIT_MS,
    )
    try {
      return await send(url, {...init, signal: request.signal})
    } catch (failure) {
      throw isLate ? new NoAnswerError() : fetchFailure(failure, url, init)
    } finally {
      clearTimeout(timer)
      init?.signal?.removeEventListener('abort', end)
    }
  }
