import type {ScreenReader} from './contract'

/** A page can't find out, and the toolkit would always say yes. */
export const screenReader: ScreenReader = {
  isOn: async () => false,
}
