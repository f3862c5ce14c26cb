import {answerAsTold} from '../recorder'
import type {Attribution, Conversion} from './contract'

const ask = <T>(operation: string, args: unknown[], usual: T) =>
  answerAsTold('attribution', operation, args, usual)

const organic: Conversion = {data: {af_status: 'Organic', af_message: 'organic install'}}

export const attribution: Attribution = {
  onConversionData(listener) {
    let isListening = true
    ask('onConversionData', [], organic).then(
      conversion => isListening && listener(conversion),
      // Told to fail: the data never come.
      () => undefined,
    )
    return () => {
      isListening = false
    }
  },
  setHost: host => ask('setHost', [host], 'ok'),
  start: options => ask('start', [options], 'ok'),
  logEvent: (name, values) => ask('logEvent', [name, values], undefined),
  setCustomerId: id => ask('setCustomerId', [id], undefined),
  getId: () => ask('getId', [], '1700000000000-1000000000000000000'),
  getAdvertisingId: () => ask('getAdvertisingId', [], '6f1c2b1e-0d4f-4c53-9a57-2f7f6f0a3b11'),
}
