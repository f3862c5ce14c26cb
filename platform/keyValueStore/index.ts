import AsyncStorage from '@react-native-async-storage/async-storage'
import type {KeyValueStore} from './contract'
import {withCallbacks} from './withCallbacks'

export const keyValueStore: KeyValueStore = withCallbacks(AsyncStorage)
