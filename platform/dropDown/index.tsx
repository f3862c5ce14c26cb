import {os} from '../os'
import type {DropDown as Contract} from './contract'
import {DialogDropDown} from './DialogDropDown'
import {WheelDropDown} from './WheelDropDown'

export const DropDown: Contract = os.select({android: DialogDropDown, ios: WheelDropDown})
