import {BackHandler} from 'react-native'
import type {Back} from './contract'

export const back: Back = {
  subscribe(handler) {
    // The toolkit keeps one entry for each function, so two subscribers with the same one get their own.
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handler())
    return () => subscription.remove()
  },
}
