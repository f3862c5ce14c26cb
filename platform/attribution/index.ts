/*
 * Answers for the install-attribution SDK through the recorder, with a usual answer for each
 * operation.
 */
import {deviceInfo} from '../deviceInfo'
import {answerAsTold, eventAsTold} from '../recorder'
import type {Attribution, Conversion} from './contract'

/**
 * Fills in the module's name, and ties the type of the promise to that of the usual answer.
 */
const ask = <T>(operation: string, args: unknown[], usual: T) =>
  answerAsTold('attribution', operation, args, usual)

/**
 * The usual delivery is an install that no campaign brought, so it names neither a campaign nor a
 * media source.
 */
const organic: Conversion = {data: {af_status: 'Organic', af_message: 'organic install'}}

export const attribution: Attribution = {
  onConversionData: listener => eventAsTold('attribution', 'onConversionData', organic, listener),
  setHost: host => ask('setHost', [host], 'ok'),
  start: options => ask('start', [options], 'ok'),
  logEvent: (name, values) => ask('logEvent', [name, values], undefined),
  setCustomerId: id => ask('setCustomerId', [id], undefined),
  // The id names this phone elsewhere too, so no two phones may share it.
  getId: async () => ask('getId', [], await deviceInfo.uniqueId()),
  // Empty, as on a phone that gives none.
  getAdvertisingId: () => ask('getAdvertisingId', [], ''),
}
