export type {SuggestParams} from './routeParams'
export {type SuggestItem, SuggestItemTypes} from './SuggestItem'
export {compareSuggestServicesByNameLength, convertServicesToSuggestItems, servicesFetcher} from './services'
