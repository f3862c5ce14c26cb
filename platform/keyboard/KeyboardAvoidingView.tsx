import {KeyboardAvoidingView as AvoidingView} from 'react-native-keyboard-controller'
import type {KeyboardAvoidingView as Contract} from './contract'

export const KeyboardAvoidingView: Contract = props => <AvoidingView {...props} />
