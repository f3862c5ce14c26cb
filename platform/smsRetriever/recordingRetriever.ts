import {createListeners} from '../phone/listeners'
import {answerAsTold} from '../recorder'
import type {SmsRetriever} from './contract'

const codeListeners = createListeners<string>()
let isListening = false

const ask = <T>(operation: string, usual: T) => answerAsTold('smsRetriever', operation, [], usual)

export const smsRetriever: SmsRetriever = {
  getAppHash: () => ask('getAppHash', 'browserHash'),
  getStatus: () => ask('getStatus', 'ready'),
  async startListener() {
    await ask('startListener', undefined)
    isListening = true
  },
  async stopListener() {
    isListening = false
    await ask('stopListener', undefined)
  },
  onCode: codeListeners.add,
  onError: () => () => undefined,
}

export function receiveSms(code: string) {
  if (!isListening) return
  isListening = false
  codeListeners.tellAll(code)
}
