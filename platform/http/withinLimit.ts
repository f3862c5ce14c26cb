import {type HttpFetch, NoAnswerError} from './contract'
import {fetchFailure} from './fetchFailure'
import {sendUpload} from './sendUpload'

const ANSWER_LIMIT_MS = 30_000
/** A phone takes several photos into its own buffers at once, and says nothing more while they leave. */
const STANDSTILL_LIMIT_MS = 300_000

/** Only these take long to leave: the mobile API puts a few words into a form, too. */
const formsWithFiles = new WeakSet<object>()

export const noteFile = (form: FormData) => void formsWithFiles.add(form)

/** What starts the limit of each upload anew. A phone sends only a few at a time, and the others wait for these. */
const uploads = new Set<() => void>()

/** The same of all requests, the oldest first. */
const underWay = new Set<() => void>()

/** An Android phone sends five at once to a server. */
const waiting = () => [...underWay].slice(5)

const upload = sendUpload(() => {
  for (const startLimit of [...uploads, ...waiting()]) startLimit()
})

/**
 * Gives up a request that gets no answer, as one that a lift or a tunnel has cut off: an Android phone would wait for
 * ever. An upload may take as long as it needs while something moves. `send` has to heed the signal.
 */
export const withinLimit =
  (send: HttpFetch): HttpFetch =>
  async (url, init) => {
    const isUpload = init?.body instanceof FormData && formsWithFiles.has(init.body)
    const request = new AbortController()
    const end = () => request.abort()
    if (init?.signal?.aborted) end()
    init?.signal?.addEventListener('abort', end)
    let isLate = false
    let timer: ReturnType<typeof setTimeout> | undefined
    function startLimit() {
      clearTimeout(timer)
      timer = setTimeout(
        () => {
          isLate = true
          end()
        },
        isUpload ? STANDSTILL_LIMIT_MS : ANSWER_LIMIT_MS,
      )
    }
    startLimit()
    underWay.add(startLimit)
    if (isUpload) uploads.add(startLimit)
    try {
      return await (isUpload ? upload : send)(url, {...init, signal: request.signal})
    } catch (failure) {
      throw isLate ? new NoAnswerError() : fetchFailure(failure, url, init)
    } finally {
      // The next one leaves only now.
      if (!isLate) for (const startNext of waiting()) startNext()
      clearTimeout(timer)
      underWay.delete(startLimit)
      uploads.delete(startLimit)
      init?.signal?.removeEventListener('abort', end)
    }
  }
