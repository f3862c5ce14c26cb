export type {SuggestParams} from './routeParams'
export {filterValues, type SuggestItem, SuggestItemTypes, setSelectedValue} from './SuggestItem'
export {compareSuggestServicesByNameLength, convertServicesToSuggestItems, servicesFetcher} from './services'
