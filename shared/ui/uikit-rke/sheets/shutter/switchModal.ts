import {DEFAULT_ANIMATION_OUT_TIMING} from '../BottomModal'

/** A phone shows one modal at a time: the next opens when the first has left the screen. */
export function switchModal(close: () => void, open: () => void) {
  close()
  setTimeout(open, DEFAULT_ANIMATION_OUT_TIMING + 50)
}
