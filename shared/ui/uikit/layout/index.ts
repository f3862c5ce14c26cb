// Apart from the kit's index: the boxes draw pieces of the older kit, which in turn draws the kit.
export {BottomFrame} from '../insets/BottomFrame'
export {FreeArea} from '../insets/FreeArea'
export {useEndAboveBar} from '../insets/useEndAboveBar'
export {Box} from './Box'
export {BoxBrick} from './BoxBrick'
export {Collapser} from './Collapser'
export {ScreenRoot} from './ScreenRoot'
