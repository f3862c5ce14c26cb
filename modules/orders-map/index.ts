export {OrdersMap} from './OrdersMap'
export {PinContent} from './placemarks/PinContent'
export {OrderCardMapScreen} from './singleOrder/OrderCardMapScreen'
