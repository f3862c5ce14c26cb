import type {Randomness} from './contract'

export const randomness: Randomness = {
  provide() {},
}
