export {KeyboardWrapper} from './KeyboardWrapper'
export {keyboardEventMap} from './keyboardEventMap'
export {useKeyboard} from './useKeyboard'
export {withKeyboardAnimation} from './withKeyboardAnimation'
