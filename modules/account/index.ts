export {PhoneEditorScreen} from './phoneEditor/PhoneEditorScreen'
export {Reenable} from './suspend/Reenable'
export {SuspendScreen} from './suspend/SuspendScreen'
