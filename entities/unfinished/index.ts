export {handUnfinishedOverTo, unfinished} from './unfinished'
export {useUnfinished} from './useUnfinished'
