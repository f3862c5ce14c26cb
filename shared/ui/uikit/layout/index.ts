// Apart from the kit's index: these draw pieces of the older kit, which in turn draws the kit.
export {Box} from './Box'
export {BoxBrick} from './BoxBrick'
export {Collapser} from './Collapser'
export {ScreenRoot} from './ScreenRoot'
