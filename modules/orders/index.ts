export {OrdersScreen} from './OrdersScreen'
