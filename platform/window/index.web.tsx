/*
 * In a browser react-native's Modal serves as the window, and overApp calls its argument at once.
 */
import {Modal} from 'react-native'
import type {Window as Contract, OverApp} from './contract'

export const Window: Contract = Modal
export const overApp: OverApp = open => open()
