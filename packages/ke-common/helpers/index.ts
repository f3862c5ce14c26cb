export {checkNetworkConnection} from './checkNetworkConnection'
export {uiKitColorEnumToAvailableColorName, uikitIconNameEnumToAvailableIconsName} from './kitNames'
