/*
 * Holds the session's token in memory and records the calls, except the reading of the token.
 */
import {recordCall} from '../recorder'
import type {NativeConfigurator} from './contract'

let heldToken = ''

export const nativeConfigurator: NativeConfigurator = {
  obtainAuthorizationToken: () => heldToken,
  setAuthorizationToken(token) {
    // The record says whether a token came, not which.
    recordCall('nativeConfigurator', 'setAuthorizationToken', token === null ? null : 'JWT …')
    // Null at log-out becomes the empty text that stands for no token.
    heldToken = token ?? ''
  },
  tokenProlongationFailed: () => recordCall('nativeConfigurator', 'tokenProlongationFailed'),
  setBackgroundLocationEnabled: isEnabled =>
    recordCall('nativeConfigurator', 'setBackgroundLocationEnabled', isEnabled),
}
