import {getRandomValues, randomUUID} from 'expo-crypto'
import type {Randomness} from './contract'

export const randomness: Randomness = {
  provide() {
    if ('crypto' in globalThis) return
    Object.defineProperty(globalThis, 'crypto', {value: {getRandomValues, randomUUID}})
  },
}
