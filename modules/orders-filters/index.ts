export {filterEventParams} from './filterEventParams'
export {OrdersFilterScreen} from './OrdersFilterScreen'
export {FilterItemModal} from './sheets/FilterItemModal'
