/*
 * Leaves the listener to the recorder's `eventAsTold` and returns what that returns.
 */
import {eventAsTold} from '../recorder'
import type {NativeEvents} from './contract'

export const nativeEvents: NativeEvents = {
  onNativeIsInitialized: listener =>
    eventAsTold('nativeEvents', 'onNativeIsInitialized', undefined, listener),
}
