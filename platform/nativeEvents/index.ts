import {answerAsTold} from '../recorder'
import type {NativeEvents} from './contract'

export const nativeEvents: NativeEvents = {
  onNativeIsInitialized(listener) {
    let isListening = true
    answerAsTold('nativeEvents', 'onNativeIsInitialized', [], undefined).then(
      () => isListening && listener(),
      // Told to fail: the event never comes.
      () => undefined,
    )
    return () => {
      isListening = false
    }
  },
}
