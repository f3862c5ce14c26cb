export {type SuggestItem, SuggestItemTypes} from './SuggestItem'
