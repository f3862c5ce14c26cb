/*
 * Passes each call to the recorder under its own name, with the arguments as a list and
 * `undefined` as the usual answer.
 */
import {answerAsTold} from '../recorder'
import type {Analytics} from './contract'

export const analytics: Analytics = {
  logScreenView: params => answerAsTold('analytics', 'logScreenView', [params], undefined),
  logEvent: (name, params) => answerAsTold('analytics', 'logEvent', [name, params], undefined),
  setUserId: id => answerAsTold('analytics', 'setUserId', [id], undefined),
}
