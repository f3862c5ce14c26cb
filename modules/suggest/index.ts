export {SuggestScreen} from './SuggestScreen'
