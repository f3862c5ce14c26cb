import type {HttpFetch} from './contract'
import {abortFailure} from './fetchFailure'

/** A server's answer as text: whoever shares it makes a record of his own from it. */
export interface AnswerText {
  readonly status: number
  readonly body: string
}

export const textFrom =
  (fetch: HttpFetch) =>
  async (url: string, init?: RequestInit): Promise<AnswerText> => {
    const response = await fetch(url, init)
    return {status: response.status, body: await response.text()}
  }

export const isSuccess = ({status}: AnswerText) => status >= 200 && status < 300

interface Question {
  answer: Promise<AnswerText>
  askedAt: number
  askers: number
  end(): void
}

/** After so long the connection may be dead, and another request be answered at once. */
const JOINED_FOR_MS = 10_000

const underWay = new Map<string, Question>()

/**
 * From now on nobody shares an answer that was asked for before. Called when something may have changed on the server,
 * and when a person asks again: what is under way may be out of date, or stuck.
 */
export const askAnew = () => underWay.clear()

/** Sends what changes something on the server. */
export async function sendChange(send: () => Promise<AnswerText>) {
  askAnew()
  try {
    return await send()
  } finally {
    // What was asked for meanwhile may have been answered before the change.
    askAnew()
  }
}

/**
 * Sends what only reads, or shares the answer to the same question where it is under way. `question` holds everything
 * that the answer depends on.
 */
export async function ask(
  question: unknown,
  send: (signal: AbortSignal) => Promise<AnswerText>,
  signal?: AbortSignal | null,
): Promise<AnswerText> {
  if (signal?.aborted) throw abortFailure()

  const key = JSON.stringify(question)
  const earlier = underWay.get(key)
  const shared = earlier && Date.now() - earlier.askedAt < JOINED_FOR_MS ? earlier : begin(key, send)
  shared.askers += 1
  return new Promise((resolve, reject) => {
    function leave() {
      reject(abortFailure())
      shared.askers -= 1
      if (shared.askers === 0) shared.end()
    }
    signal?.addEventListener('abort', leave)
    void shared.answer.then(resolve, reject).finally(() => signal?.removeEventListener('abort', leave))
  })
}

function begin(key: string, send: (signal: AbortSignal) => Promise<AnswerText>) {
  const request = new AbortController()
  function forget() {
    if (underWay.get(key) === question) underWay.delete(key)
  }
  const question: Question = {
    answer: send(request.signal).finally(forget),
    askedAt: Date.now(),
    askers: 0,
    end() {
      forget()
      request.abort()
    },
  }
  underWay.set(key, question)
  return question
}
