import {endPauses} from '../patience'
import {askAnew} from './underWay'

/** A person tries again, or the network is another one: nothing waits any longer, nor for an answer that may be lost. */
export function tryAnew() {
  askAnew()
  endPauses()
}
