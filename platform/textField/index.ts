import {os} from '../os'
import type {TextField} from './contract'

export const textField: TextField = {
  bareStyle: {},
  keepsFocus: {},
  addsExtraHeight: os.name === 'android',
  fitToText: () => {},
}
