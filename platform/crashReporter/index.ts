/*
 * Hands everything to the recorder. The two setters return its promise, while the log and the
 * errors are only noted, with nothing for the caller to wait for.
 */
import {answerAsTold, recordCall} from '../recorder'
import type {CrashReporter} from './contract'

export const crashReporter: CrashReporter = {
  setUserId: id => answerAsTold('crashReporter', 'setUserId', [id], undefined),
  setKeys: keys => answerAsTold('crashReporter', 'setKeys', [keys], undefined),
  log: line => recordCall('crashReporter', 'log', line),
  recordError: message => recordCall('crashReporter', 'recordError', message),
  recordUnhandledRejection: (id, reason) =>
    recordCall('crashReporter', 'recordUnhandledRejection', id, reason),
}
