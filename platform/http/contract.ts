/** A file as the photo picker and the file system name it. */
export interface FilePart {
  uri: string
  name: string
  type: string
}

/** The server may have had the request: only its answer is missing. */
export class NoAnswerError extends TypeError {
  constructor() {
    super('Network request failed')
  }
}

/**
 * The phone's `fetch`. Callers tell failures apart by two signs, which each engine would spell in its own way:
 * a lost or missing connection is an `Error` with the message "Network request failed", and a request that was
 * aborted fails with an error named "AbortError". The answer's body has arrived when the promise resolves. It always
 * ends: without an answer in time with `NoAnswerError`.
 */
export type HttpFetch = (url: string, init?: RequestInit) => Promise<Response>

/** Adds a file to a multipart form. */
export type AppendFile = (form: FormData, key: string, file: FilePart) => Promise<void>
