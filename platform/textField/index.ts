import {os} from '../os'
import type {TextField} from './contract'

export const textField: TextField = {
  bareStyle: {},
  clipStyle: {overflow: 'hidden'},
  keepsFocus: {},
  keepsTap: {},
  addsExtraHeight: os.name === 'android',
  fitToText: () => {},
}
