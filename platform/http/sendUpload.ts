import type {HttpFetch} from './contract'
import {abortFailure, LATE} from './fetchFailure'

/** `fetch` for a form with files: the usual one says nothing of what has left before the answer. */
export const sendUpload = (onProgress: () => void): HttpFetch =>
  function send(url, {method = 'POST', headers, body, signal} = {}) {
    return new Promise((resolve, reject) => {
      if (signal?.aborted) return reject(abortFailure())
      const request = new XMLHttpRequest()
      request.upload.onprogress = onProgress
      request.onload = () => resolve(new Response(request.responseText || null, {status: request.status}))
      request.onerror = () => reject(new TypeError('Network request failed'))
      request.ontimeout = () => reject(new TypeError(LATE))
      request.onabort = () => reject(abortFailure())
      signal?.addEventListener('abort', () => request.abort())
      request.open(method, url)
      for (const [name, value] of new Headers(headers)) request.setRequestHeader(name, value)
      request.send(body as FormData)
    })
  }
