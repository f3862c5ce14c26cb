export {ordersBoard} from './ordersBoard'
