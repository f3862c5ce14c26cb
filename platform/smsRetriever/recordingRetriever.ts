/*
 * Plays the SMS listener without an SMS: `receiveSms` hands a code to the subscribers while
 * listening is on, and each start is good for one code. A code that comes while it is off waits
 * for the next start, and a later one takes its place.
 */
import {createListeners} from '../phone/listeners'
import {answerAsTold} from '../recorder'
import type {SmsRetriever} from './contract'

const codeListeners = createListeners<string>()
let isListening = false
/** Came a moment too early. */
let waitingCode: string | undefined

const ask = <T>(operation: string, usual: T) => answerAsTold('smsRetriever', operation, [], usual)

export const smsRetriever: SmsRetriever = {
  // No SMS is written for a build that can't read it.
  getAppHash: () => ask('getAppHash', ''),
  getStatus: () => ask('getStatus', 'ready'),
  async startListener() {
    await ask('startListener', undefined)
    isListening = true
    // The timeout lets the caller's code after `await startListener()` run first. A stop in
    // between puts the code back to waiting.
    if (waitingCode !== undefined) setTimeout(receiveSms, 0, waitingCode)
  },
  async stopListener() {
    isListening = false
    await ask('stopListener', undefined)
  },
  onCode: codeListeners.add,
  onError: () => () => undefined,
}

export function receiveSms(code: string) {
  if (!isListening) {
    waitingCode = code
    return
  }
  waitingCode = undefined
  isListening = false
  codeListeners.tellAll(code)
}
