import {setStringAsync} from 'expo-clipboard'
import type {Clipboard} from './contract'

/** Phones and browsers alike. */
export const clipboard: Clipboard = {
  async setText(text) {
    // A browser may refuse, and then the library only says so.
    if (!(await setStringAsync(text))) throw new Error('The text was not copied')
  },
}
