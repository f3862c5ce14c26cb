import {answerAsTold} from '../recorder'
import type {IdentityVerification} from './contract'

export const identityVerification: IdentityVerification = {
  launch: ({locale, isTestEnv, apiUrl}) =>
    answerAsTold('identityVerification', 'launch', [{locale, isTestEnv, apiUrl}], undefined),
}
