/*
 * Hands out the library's masked view unchanged, under the app's own contract.
 */
import ToolkitMaskedView from '@react-native-masked-view/masked-view'
import type {MaskedView as Contract} from './contract'

export const MaskedView: Contract = ToolkitMaskedView
